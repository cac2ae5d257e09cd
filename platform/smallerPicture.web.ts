import { addressOf, fileAt } from './chosenFiles'
import { contentOf } from './files.web'
import { copyName, QUALITY, scaleOf } from './pictureSize'

/** The smaller pictures themselves last as long as the page: here lies what has to outlive it. */
export const SMALLER_PICTURES = 'file:///smaller-pictures'

/** Makes a smaller copy of the picture, and answers its address. */
export async function smallerPicture(address: string): Promise<string> {
  const whole = await createImageBitmap(await contentOf(address))
  const scale = scaleOf(whole.width, whole.height)
  const [width, height] = [whole.width * scale, whole.height * scale].map(Math.round)
  const canvas = new OffscreenCanvas(width!, height!)
  canvas.getContext('2d')!.drawImage(whole, 0, 0, width!, height!)
  whole.close()
  const type = 'image/jpeg'
  const content = await canvas.convertToBlob({ type, quality: QUALITY })
  return addressOf(new File([content], copyName(fileAt(address)?.name ?? 'picture'), { type }))
}
