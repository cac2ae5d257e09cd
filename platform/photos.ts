import { Platform } from 'react-native'
import { localAddress } from './files'
import { checkPermission } from './permissions'

export type LibraryPhoto = {
  readonly uri: string
  readonly filename: string
  readonly type: 'photo' | 'video'
  /** Seconds. */
  readonly playableDuration?: number
  readonly width?: number
  readonly height?: number
}

export type PhotoQuery = {
  readonly first: number
  readonly after?: string
  readonly kinds: 'Photos' | 'All'
  /** The album's name; none lists the whole library. */
  readonly album?: string
}

export type PhotoPage = {
  readonly photos: readonly LibraryPhoto[]
  readonly endCursor: string
  readonly hasNextPage: boolean
}

export type Album = { readonly name: string; readonly count: number }

const library = () => import('expo-media-library')

/** Newest first. Android keeps no time for pictures that no camera took, only when they came. */
async function newestFirst(kinds: PhotoQuery['kinds']) {
  const { AssetField, MediaType, Query } = await library()
  const { CREATION_TIME, MEDIA_TYPE, MODIFICATION_TIME } = AssetField
  return new Query()
    .within(MEDIA_TYPE, kinds === 'All' ? [MediaType.IMAGE, MediaType.VIDEO] : [MediaType.IMAGE])
    .orderBy({ key: Platform.OS === 'ios' ? CREATION_TIME : MODIFICATION_TIME, ascending: false })
}

export async function listPhotos({ first, after, kinds, album }: PhotoQuery): Promise<PhotoPage> {
  const { Album, MediaType } = await library()
  const start = Number(after ?? 0)
  // One more than asked for tells whether there is a next page.
  const query = (await newestFirst(kinds)).offset(start).limit(first + 1)
  if (album !== undefined) {
    const found = await Album.get(album)
    if (!found) return { photos: [], endCursor: '', hasNextPage: false }
    query.album(found)
  }
  const entries = await query.exeForMetadata()
  const photos = entries.slice(0, first).map(
    ({ id, filename, mediaType, duration, width, height }): LibraryPhoto => ({
      uri: id,
      filename: filename ?? '',
      type: mediaType === MediaType.VIDEO ? 'video' : 'photo',
      ...(duration && { playableDuration: duration / 1000 }),
      ...(width && height && { width, height }),
    }),
  )
  return { photos, endCursor: String(start + photos.length), hasNextPage: entries.length > first }
}

/** None where the user has selected single photos for the app. */
export async function listAlbums(): Promise<readonly Album[]> {
  if ((await checkPermission('photoLibrary')) !== 'granted') return []
  const { Album } = await library()
  const albums: Album[] = []
  for (const album of await Album.getAll()) {
    const photos = await (await newestFirst('Photos')).album(album).exeForMetadata()
    albums.push({ name: await album.getTitle(), count: photos.length })
  }
  return albums
}

export async function savePhoto(address: string): Promise<void> {
  const { Asset } = await library()
  await Asset.create(localAddress(address))
}

/**
 * In the browser the library holds the files that the user chose for it, and this opens the chooser.
 * Phones have a library of their own.
 */
export const choosePhotos: (() => Promise<void>) | undefined = undefined
