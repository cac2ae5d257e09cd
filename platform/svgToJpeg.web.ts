/*
 * Draws the PNG of a drawing on a canvas of a fixed width, and reads the JPEG from there.
 */
import type Svg from 'react-native-svg'
import { DRAWING_WIDTH, QUALITY } from './pictureSize'
import { pngOf } from './pngOf'

/** The drawing in Base64. It needs a ground: what is transparent turns black. */
export async function svgToJpeg(svg: Svg, quality = QUALITY): Promise<string> {
  const png = await pngOf(svg)
  const picture = new Image()
  picture.src = `data:image/png;base64,${png}`
  await picture.decode()
  const canvas = document.createElement('canvas')
  canvas.width = DRAWING_WIDTH
  // Keeps the proportions: a picture of 400 by 200 gets a canvas half as high as it is wide.
  canvas.height = Math.round((DRAWING_WIDTH * picture.height) / picture.width)
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height)
  return canvas.toDataURL('image/jpeg', quality).split(',')[1]!
}
