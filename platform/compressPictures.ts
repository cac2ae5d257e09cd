import { removeFile } from './files'
import { copyName } from './pictureSize'
import { SMALLER_PICTURES, smallerPicture } from './smallerPicture'

type Picked = {
  readonly uri: string
  readonly filename: string
  readonly type?: string
  /** Taken with the app's camera, which has made it small already. */
  readonly isStatic?: true
}

const goesAsItIs = ({ type, isStatic }: Picked): boolean => type === 'video' || isStatic === true

const smallerCopy = async <T extends Picked>(picture: T): Promise<T> => ({
  ...picture,
  uri: await smallerPicture(picture.uri),
  filename: copyName(picture.filename),
})

/**
 * Smaller copies of the pictures, in the same order. Videos stay as they are, and so does a picture
 * that is small already, or can't be read.
 */
export async function compressPictures<T extends Picked>(pictures: readonly T[]): Promise<T[]> {
  const copies: T[] = []
  // One at a time: a phone has no room for several whole pictures.
  for (const picture of pictures) {
    try {
      copies.push(goesAsItIs(picture) ? picture : await smallerCopy(picture))
    } catch (error) {
      console.warn('A picture goes as it is.', error)
      copies.push(picture)
    }
  }
  return copies
}

/** Photos taken with the app's camera go too: nothing that waits to be sent may still need them. */
export const deleteCompressedPictures = (): Promise<void> => removeFile(SMALLER_PICTURES)
