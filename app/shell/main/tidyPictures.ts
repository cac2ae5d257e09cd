import { countUnsentWork } from '@/app/offline/offlineWork'
import { deleteCompressedPictures } from '@/platform/compressPictures'
import { textsIn } from '@/platform/files'
import { SMALLER_PICTURES } from '@/platform/smallerPicture'

/** The folder's name alone: on iPhones, each update of the app moves what it lies in. */
const COPIES = SMALLER_PICTURES.slice(SMALLER_PICTURES.lastIndexOf('/'))

/** Deletes the copies of photos once no unsent work and no draft can need them. */
export async function tidyPictures(): Promise<void> {
  try {
    if ((await countUnsentWork()) > 0) return
    // Some drafts stay for good, such as the log of an order that others have closed.
    if ((await textsIn('drafts')).some(draft => draft.includes(COPIES))) return
    await deleteCompressedPictures()
  } catch (error) {
    console.warn('The copies of photos stay for now.', error)
  }
}
