import type { PickedImage } from '@/app/media/picker/pickedImages'

/** A picture of a ticket's log, or of a remark in its job. */
export type TicketPicture = {
  /** The storage key, once the service has the picture. */
  readonly key?: string
  /** The file name. */
  readonly name?: string
  /** The file on this phone, of a picture that was chosen here. */
  readonly uri?: string
  readonly uploadUser?: string
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly uploadTime?: string
  /** What the log or remark of an older order holds of it. */
  readonly entry?: PictureEntry
}

/** A picture of a log, a message or an inspection remark of an older order. */
export type PictureEntry = {
  /** The storage key. */
  readonly PictureId: string
  /** The file on this phone, until it is uploaded. */
  readonly uri?: string | null
  readonly FileName?: string
  readonly loaded?: boolean
}

/** A picture as the job of a ticket holds it. */
export type JobPicture = {
  /** The storage key. */
  readonly pictureId: string
  readonly fileName?: string
  readonly uploadUser?: string
  readonly uploadTime?: string
}

/** `gone`: it is no longer on this phone. `refused`: the service has said no. Neither mends itself. */
type Outcome = TicketPicture | 'failed' | 'gone' | 'refused'

/** Puts a picture where it stays, and answers it with its new place. Never rejects. */
export type StorePicture = (picture: TicketPicture) => Promise<Outcome>

export const ofPicked = ({ uri, filename }: PickedImage): TicketPicture => ({ uri, name: filename })

/** What a log keeps: the storage key or, until there is one, the file on this phone. */
export const forLog = ({ key, name, uri }: TicketPicture): TicketPicture =>
  key ? { key, name } : { uri, name }

export const ofJob = ({ pictureId, fileName, ...upload }: JobPicture): TicketPicture => ({
  ...upload,
  key: pictureId,
  name: fileName,
})

export const forJob = ({ key = '', name, uri: _, ...upload }: TicketPicture): JobPicture => ({
  ...upload,
  pictureId: key,
  fileName: name,
})

export const ofEntry = (entry: PictureEntry): TicketPicture => ({
  key: entry.PictureId,
  uri: entry.uri ?? undefined,
  name: entry.FileName,
  entry,
})

/** One that is still being stored has no record yet. */
export const toEntries = (pictures: readonly TicketPicture[]): readonly PictureEntry[] =>
  pictures.flatMap(({ entry }) => entry ?? [])
