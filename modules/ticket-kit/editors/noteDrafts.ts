import { ofEntry, type PictureEntry, type TicketPicture } from '@/app/media/pictures/ticketPicture'
import type { PictureList } from '@/app/media/pictures/usePictureList'

export type Note = {
  readonly content: string
  readonly pictures: readonly TicketPicture[]
}

/** As the phone keeps it until it is saved. Earlier versions kept notes of older orders as `text`. */
export type NoteDraft = Note | { readonly text: string; readonly pictures: readonly PictureEntry[] }

export const ofDraft = (draft: NoteDraft): Note =>
  'text' in draft ? { content: draft.text, pictures: draft.pictures.map(ofEntry) } : draft

export const isSame = (one: Note, other: Note): boolean =>
  one.content === other.content &&
  one.pictures.length === other.pictures.length &&
  one.pictures.every((picture, index) => picture === other.pictures[index])

/** What lies on this phone or at the service to stay: the file that was chosen may be gone tomorrow. */
export const storedPictures = ({ entries }: PictureList): readonly TicketPicture[] =>
  entries
    .filter(({ status, isKept }) => status === 'ready' || isKept)
    .map(({ picture }) => {
      if (picture.entry) return ofEntry(picture.entry)
      return picture.key ? { ...picture, uri: undefined } : picture
    })
