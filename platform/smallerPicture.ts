import { localAddress, moveFile, pathIn } from './files'
import { QUALITY, scaleOf } from './pictureSize'

/** Not among the caches, which a phone may empty while a picture still waits to be sent. */
export const SMALLER_PICTURES = pathIn('documents', 'smaller-pictures')

/** Writes a smaller copy of the picture, and answers where. */
export async function smallerPicture(address: string): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const whole = await ImageManipulator.manipulate(localAddress(address)).renderAsync()
  const width = Math.round(whole.width * scaleOf(whole.width, whole.height))
  const smaller = await ImageManipulator.manipulate(whole).resize({ width }).renderAsync()
  const { uri } = await smaller.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY })
  // Each holds a whole picture in memory.
  whole.release()
  smaller.release()
  const path = `${SMALLER_PICTURES}/${uri.slice(uri.lastIndexOf('/') + 1)}`
  await moveFile(uri, path)
  return path
}
