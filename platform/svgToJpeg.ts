/*
 * Turns a drawing into JPEG text: its PNG goes to the image library as a data address, is scaled
 * to DRAWING_WIDTH and saved.
 */
import type Svg from 'react-native-svg'
import { removeFile } from './files'
import { DRAWING_WIDTH, QUALITY } from './pictureSize'
import { pngOf } from './pngOf'

/** The drawing in Base64. It needs a ground: what is transparent turns black. */
export async function svgToJpeg(svg: Svg, quality = QUALITY): Promise<string> {
  const png = await pngOf(svg)
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const editor = ImageManipulator.manipulate(`data:image/png;base64,${png}`)
  const image = await editor.resize({ width: DRAWING_WIDTH }).renderAsync()
  const jpeg = await image.saveAsync({ format: SaveFormat.JPEG, compress: quality, base64: true })
  for (const holder of [image, editor]) holder.release()
  // Saving also leaves a JPEG file behind; the caller gets the Base64 alone, so the file goes.
  await removeFile(jpeg.uri)
  return jpeg.base64!
}
