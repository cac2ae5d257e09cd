import { Platform } from 'react-native'
import { localAddress } from './files'
import { lateSubscription } from './lateSubscription'
import { nameForOthers } from './nameForOthers'
import { checkPermission, requestPermission } from './permissions'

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
  /** The album's id; none lists the whole library. */
  readonly album?: string
}

export type PhotoPage = {
  readonly photos: readonly LibraryPhoto[]
  readonly endCursor: string
  readonly hasNextPage: boolean
}

/** Two albums may have the same name: the phone's and the memory card's "Camera", for example. */
export type Album = { readonly id: string; readonly name: string }

const isIphone = Platform.OS === 'ios'

const library = () => import('expo-media-library')
/** The library's newer interface counts nothing, and lists no albums if one of them has no name. */
const olderLibrary = () => import('expo-media-library/legacy')

/** Newest first. Android keeps no time for pictures that no camera took, only when they came. */
export async function listPhotos({ first, after, kinds, album }: PhotoQuery): Promise<PhotoPage> {
  const { Album, AssetField, MediaType, Query } = await library()
  const { CREATION_TIME, MEDIA_TYPE, MODIFICATION_TIME } = AssetField
  const start = Number(after ?? 0)
  const query = new Query()
    .within(MEDIA_TYPE, kinds === 'All' ? [MediaType.IMAGE, MediaType.VIDEO] : [MediaType.IMAGE])
    .orderBy({ key: isIphone ? CREATION_TIME : MODIFICATION_TIME, ascending: false })
    .offset(start)
    // One more than asked for tells whether there is a next page.
    .limit(first + 1)
  if (album !== undefined) query.album(new Album(album))
  const entries = await query.exeForMetadata()
  const photos = entries
    .slice(0, first)
    .map(({ id, filename, mediaType, duration, width, height }): LibraryPhoto => ({
      uri: id,
      filename: nameForOthers(filename ?? ''),
      type: mediaType === MediaType.VIDEO ? 'video' : 'photo',
      ...(duration && { playableDuration: duration / 1000 }),
      ...(width && height && { width, height }),
    }))
  return { photos, endCursor: String(start + photos.length), hasNextPage: entries.length > first }
}

/** None where the user has selected single photos for the app. */
export async function listAlbums(): Promise<readonly Album[]> {
  if ((await checkPermission('photoRead')) !== 'granted') return []
  const { getAlbumsAsync } = await olderLibrary()
  const albums = (await getAlbumsAsync()).map(({ id, title }) => ({ id, name: title }))
  // An iPhone keeps the user's order; Android's albums come in none.
  return isIphone ? albums : albums.sort((a, b) => a.name.localeCompare(b.name))
}

/** Of an album, or of the whole library. */
export async function countPhotos(album?: string): Promise<number> {
  const { getAssetsAsync } = await olderLibrary()
  return (await getAssetsAsync({ first: 0, album })).totalCount
}

export async function savePhoto(address: string): Promise<void> {
  // Android has been asked before the photo was taken.
  if (isIphone) await requestPermission('photoWrite')
  const { Asset } = await library()
  await Asset.create(localAddress(address))
}

/** Where the library holds the photos that the user has selected for the app: selects others. */
export async function choosePhotos(): Promise<void> {
  const { presentPermissionsPicker } = await library()
  await presentPermissionsPicker(['photo', 'video'])
}

/** An iPhone tells of other photos here, and not when the chooser closes. */
export const watchPhotos = (onChange: () => void): (() => void) =>
  lateSubscription(async () => {
    const { addListener } = await library()
    const subscription = addListener(({ hasIncrementalChanges, insertedAssets, deletedAssets }) => {
      // It also tells of each photo that has come from the cloud, which changes nothing here.
      if (hasIncrementalChanges && !insertedAssets?.length && !deletedAssets?.length) return
      onChange()
    })
    return () => subscription.remove()
  })
