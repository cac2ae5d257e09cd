import { listAlbums, listPhotos, type LibraryPhoto } from '@/platform/photos'

export type AlbumRecord = {
  /** What the library knows the album by; the whole library has none. */
  readonly name?: string
  readonly displayName: string
  /** The cover. */
  readonly demoImage?: LibraryPhoto
  readonly count: number
}

const MOST_PHOTOS = 100_000

/** The whole library, and each of its albums that holds a photo; nothing when it holds none. */
export async function readAlbums(): Promise<readonly AlbumRecord[]> {
  const albums: AlbumRecord[] = []
  for (const { name, count } of await listAlbums()) {
    if (count === 0) continue
    const { photos } = await listPhotos({ first: 1, kinds: 'Photos', album: name })
    albums.push({ name, displayName: name, demoImage: photos[0], count })
  }
  const { photos } = await listPhotos({ first: MOST_PHOTOS, kinds: 'Photos' })
  if (photos.length === 0) return []
  return [{ displayName: '所有照片', demoImage: photos[0], count: photos.length }, ...albums]
}
