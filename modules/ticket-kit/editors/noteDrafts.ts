import { newWork } from '@/app/core/net/sureWrite'
import { ofEntry, type PictureEntry, type TicketPicture } from '@/app/media/pictures/ticketPicture'
import type { PictureList } from '@/app/media/pictures/usePictureList'

export type Note = {
  readonly content: string
  readonly pictures: readonly TicketPicture[]
}

/** A new note was sent, and may have arrived: its next try has to recognise it. */
export type FirstTry = {
  /** Names the piece of work, whatever its words become. */
  readonly work: string
  /** The ids of the notes that were there before. */
  readonly before: readonly string[]
}

/** Begun since the app was started: what became of them is still known. */
const begun = new Set<string>()

export function beginTry(before: readonly string[]): FirstTry {
  const work = newWork()
  begun.add(work)
  return { work, before }
}
export const isOfThisRun = ({ work }: FirstTry): boolean => begun.has(work)

export type KeptNote = Note & { readonly firstTry?: FirstTry }

/** As the phone keeps it until it is saved. Earlier versions kept notes of older orders as `text`. */
export type NoteDraft =
  KeptNote | { readonly text: string; readonly pictures: readonly PictureEntry[] }

export const ofDraft = (draft: NoteDraft): KeptNote =>
  'text' in draft ? { content: draft.text, pictures: draft.pictures.map(ofEntry) } : draft

export const isSame = (one: Note, other: Note): boolean =>
  one.content === other.content &&
  one.pictures.length === other.pictures.length &&
  one.pictures.every((picture, index) => picture === other.pictures[index])

/** The pictures with a copy here or at the service: the chosen file itself may be gone tomorrow. */
export const storedPictures = ({ entries }: PictureList): readonly TicketPicture[] =>
  entries
    .filter(({ status, isKept }) => status === 'ready' || isKept)
    .map(({ picture }) => {
      if (picture.entry) return ofEntry(picture.entry)
      return picture.key ? { ...picture, uri: undefined } : picture
    })
