import { countUnsentWork } from '@/app/offline/offlineWork'
import { deleteCompressedPictures } from '@/platform/compressPictures'

/** The smaller copies of photos go once nothing that waits for the service may need them. */
export async function tidyPictures(): Promise<void> {
  try {
    if ((await countUnsentWork()) > 0) return
    await deleteCompressedPictures()
  } catch (error) {
    console.warn('The copies of photos stay for now.', error)
  }
}
