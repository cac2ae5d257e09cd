import { localAddress, moveFile, pathIn } from './files'
import { QUALITY, scaleOf } from './pictureSize'

/** Not among the caches, which a phone may empty while a picture still waits to be sent. */
export const SMALLER_PICTURES = pathIn('documents', 'smaller-pictures')

/** Writes a smaller copy of the picture, and answers where. */
export async function smallerPicture(address: string): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const editor = ImageManipulator.manipulate(localAddress(address))
  const whole = await editor.renderAsync()
  const width = Math.round(whole.width * scaleOf(whole.width, whole.height))
  const smaller = await editor.resize({ width }).renderAsync()
  const { uri } = await smaller.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY })
  // Each keeps a picture in memory, the whole one up to 200 MB.
  for (const holder of [whole, smaller, editor]) holder.release()
  const path = `${SMALLER_PICTURES}/${uri.slice(uri.lastIndexOf('/') + 1)}`
  await moveFile(uri, path)
  return path
}
