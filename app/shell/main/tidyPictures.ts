import { countUnsentWork } from '@/app/offline/offlineWork'
import { deleteCompressedPictures } from '@/platform/compressPictures'
import { hasFiles } from '@/platform/files'

/** The copies of photos go once nothing that waits for the service, or to be saved, may need them. */
export async function tidyPictures(): Promise<void> {
  try {
    if ((await countUnsentWork()) > 0 || (await hasFiles('drafts'))) return
    await deleteCompressedPictures()
  } catch (error) {
    console.warn('The copies of photos stay for now.', error)
  }
}
