import { copyFile, moveFile } from './files'
import { nameForOthers } from './nameForOthers'

async function writeJpeg(address: string): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const editor = ImageManipulator.manipulate(address)
  const image = await editor.renderAsync()
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })
  // Both keep the picture in memory.
  for (const holder of [image, editor]) holder.release()
  return uri
}

/**
 * Writes a picture to a path, whether it comes from a file or from the photo library. An iPhone's own
 * kind of picture, which others can't show, becomes a JPEG.
 */
export async function copyPicture(from: string, to: string): Promise<void> {
  if (from.startsWith('ph:')) {
    const { Asset } = await import('expo-media-library')
    const name = await new Asset(from).getFilename()
    if (nameForOthers(name) !== name) return moveFile(await writeJpeg(from), to)
  }
  await copyFile(from, to)
}
