import { countPhotos, listAlbums, listPhotos, type LibraryPhoto } from '@/platform/photos'

export type AlbumRecord = {
  /** What the library knows the album by; the whole library has none. */
  readonly name?: string
  readonly displayName: string
  /** The cover. */
  readonly demoImage?: LibraryPhoto
  readonly count: number
}

/** The whole library, and each of its albums that holds a photo; nothing when it holds none. */
export async function readAlbums(): Promise<readonly AlbumRecord[]> {
  const albums: AlbumRecord[] = []
  for (const { id, name } of [{ id: undefined, name: '所有照片' }, ...(await listAlbums())]) {
    const count = await countPhotos(id)
    if (count === 0) continue
    const { photos } = await listPhotos({ first: 1, kinds: 'Photos', album: id })
    albums.push({ name: id, displayName: name, demoImage: photos[0], count })
  }
  return albums
}
