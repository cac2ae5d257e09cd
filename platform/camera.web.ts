import type { Shot } from './camera'
import { addressOf, chooseFiles } from './chosenFiles'
import { copyName } from './pictureSize'
import { smallerPicture } from './smallerPicture.web'

export type { Shot }

/** A phone's browser opens the camera; at a desk, the user chooses a picture that is there. */
export async function takePicture(): Promise<Shot | null> {
  const [photo] = await chooseFiles({ accept: 'image/*', capture: 'environment' })
  if (!photo) return null
  return { uri: await smallerPicture(addressOf(photo)), fileName: copyName(photo.name) }
}
