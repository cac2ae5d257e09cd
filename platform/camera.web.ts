import type { Shot } from './camera'
import { addressOf, chooseFiles } from './chosenFiles'
import { smallerPicture } from './smallerPicture.web'

export type { Shot }

/** A phone's browser opens the camera; at a desk, the user chooses a picture that is there. */
export async function takePicture(): Promise<Shot | null> {
  const [photo] = await chooseFiles({ accept: 'image/*', capture: 'environment' })
  return photo ? { uri: await smallerPicture(addressOf(photo)), fileName: photo.name } : null
}
