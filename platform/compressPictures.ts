import { removeFile } from './files'
import { SMALLER_PICTURES, smallerPicture } from './smallerPicture'

type Picked = { readonly uri: string; readonly type?: string }

/**
 * Smaller copies of the pictures, in the same order; every other field stays. Videos stay as they
 * are, and so does a picture that can't be read.
 */
export async function compressPictures<T extends { readonly uri: string }>(
  pictures: readonly T[],
): Promise<T[]> {
  const copies: T[] = []
  // One at a time: a phone has no room for several whole pictures.
  for (const picture of pictures) {
    const isVideo = (picture as Picked).type === 'video'
    try {
      copies.push(isVideo ? picture : { ...picture, uri: await smallerPicture(picture.uri) })
    } catch (error) {
      console.warn('A picture goes as it is.', error)
      copies.push(picture)
    }
  }
  return copies
}

/** Photos taken with the app's camera go too: nothing that waits to be sent may still need them. */
export const deleteCompressedPictures = (): Promise<void> => removeFile(SMALLER_PICTURES)
