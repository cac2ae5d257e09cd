import { removeFile } from './files'
import { SMALLER_PICTURES, smallerPicture } from './smallerPicture'

type Picked = {
  readonly uri: string
  readonly type?: string
  /** Taken with the app's camera, which has made it small already. */
  readonly isStatic?: true
}

const goesAsItIs = ({ type, isStatic }: Picked): boolean => type === 'video' || isStatic === true

/**
 * Smaller copies of the pictures, in the same order; every other field stays. Videos stay as they
 * are, and so does a picture that is small already, or can't be read.
 */
export async function compressPictures<T extends { readonly uri: string }>(
  pictures: readonly T[],
): Promise<T[]> {
  const copies: T[] = []
  // One at a time: a phone has no room for several whole pictures.
  for (const picture of pictures) {
    try {
      const uri = goesAsItIs(picture) ? picture.uri : await smallerPicture(picture.uri)
      copies.push({ ...picture, uri })
    } catch (error) {
      console.warn('A picture goes as it is.', error)
      copies.push(picture)
    }
  }
  return copies
}

/** Photos taken with the app's camera go too: nothing that waits to be sent may still need them. */
export const deleteCompressedPictures = (): Promise<void> => removeFile(SMALLER_PICTURES)
