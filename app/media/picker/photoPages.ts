import { watched } from '@/app/core/common/watched'
import type { LibraryPhoto, PhotoPage, PhotoQuery } from '@/platform/photos'

export type LoadPhotos = (query: PhotoQuery) => Promise<PhotoPage>

type Listing = {
  readonly photos: readonly LibraryPhoto[]
  /** `complete`: no further page is to come. */
  readonly status: 'idle' | 'loading' | 'failed' | 'complete'
}

const PAGE = 50

/** Reads a photo library page by page. */
export function createPhotoPages(load: LoadPhotos, query: Pick<PhotoQuery, 'kinds' | 'album'>) {
  const listing = watched<Listing>({ photos: [], status: 'idle' })
  const delivered = new Set<string>()
  let after: string | undefined

  /** A photo that was added meanwhile moves the others on, and some come again. */
  function isNew({ uri }: LibraryPhoto): boolean {
    const before = delivered.size
    return delivered.add(uri).size > before
  }

  async function next(): Promise<void> {
    const { photos, status } = listing.get()
    if (status === 'loading' || status === 'complete') return
    listing.set({ photos, status: 'loading' })
    try {
      let added: readonly LibraryPhoto[]
      let hasMore: boolean
      // A list that has not grown would not ask again by itself.
      do {
        const page = await load({ ...query, first: PAGE, after })
        added = page.photos.filter(isNew)
        hasMore = page.hasNextPage && page.endCursor !== after
        after = page.endCursor
      } while (added.length === 0 && hasMore)
      listing.set({ photos: [...photos, ...added], status: hasMore ? 'idle' : 'complete' })
    } catch (error) {
      console.warn('The photo library cannot be read.', error)
      listing.set({ photos, status: 'failed' })
    }
  }
  return { listing, next }
}
