import { addressOf, chooseFiles } from './chosenFiles'
import { contentOf } from './files.web'
import type { Album, LibraryPhoto, PhotoPage, PhotoQuery } from './photos'

export type { Album, LibraryPhoto, PhotoPage, PhotoQuery }

/** What the user chose for the app since the page was opened, newest first. */
let library: readonly LibraryPhoto[] = []

/** A video tells its length once its head is read; one that can't be played tells none. */
const durationOf = (address: string) =>
  new Promise<number | undefined>(resolve => {
    const video = document.createElement('video')
    video.preload = 'metadata'
    video.onloadedmetadata = () => resolve(video.duration)
    video.onerror = () => resolve(undefined)
    video.src = address
  })

async function photoOf(file: File): Promise<LibraryPhoto> {
  const uri = addressOf(file)
  if (!file.type.startsWith('video/')) return { uri, filename: file.name, type: 'photo' }
  return { uri, filename: file.name, type: 'video', playableDuration: await durationOf(uri) }
}

/** Opens the browser's chooser. What the user chose before stays, until the page is closed. */
export async function choosePhotos(): Promise<void> {
  const files = await chooseFiles({ accept: 'image/*,video/*', multiple: true })
  library = [...(await Promise.all(files.map(photoOf))), ...library]
}

export async function listPhotos({ first, after, kinds, album }: PhotoQuery): Promise<PhotoPage> {
  const listed = library.filter(({ type }) => !album && (kinds === 'All' || type === 'photo'))
  const start = Number(after ?? 0)
  const end = start + first
  return {
    photos: listed.slice(start, end),
    endCursor: String(end),
    hasNextPage: listed.length > end,
  }
}

export const listAlbums = async (): Promise<readonly Album[]> => []

export const countPhotos = async (): Promise<number> =>
  library.filter(({ type }) => type === 'photo').length

export async function savePhoto(address: string): Promise<void> {
  const content = await contentOf(address)
  const { type } = content
  const photo = content instanceof File ? content : new File([content], 'photo.jpg', { type })
  library = [await photoOf(photo), ...library]
}

/** Nobody else puts photos there. */
export const watchPhotos = () => () => {}
