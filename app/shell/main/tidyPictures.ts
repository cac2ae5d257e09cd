import { countUnsentWork } from '@/app/offline/offlineWork'
import { deleteCompressedPictures } from '@/platform/compressPictures'
import { hasFiles } from '@/platform/files'

/** Deletes the copies of photos once no unsent work and no draft can need them. */
export async function tidyPictures(): Promise<void> {
  try {
    if ((await countUnsentWork()) > 0 || (await hasFiles('drafts'))) return
    await deleteCompressedPictures()
  } catch (error) {
    console.warn('The copies of photos stay for now.', error)
  }
}
