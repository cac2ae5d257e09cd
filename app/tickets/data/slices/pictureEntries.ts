import type { PickedPicture, PictureChange } from '@/app/tickets/data/actions/logActions'
import type { PictureEntry } from '@/app/tickets/data/ticketRecords'

type PictureKind = {
  /** Storage keys begin with it. */
  readonly prefix: string
  /** What an entry takes over from the picker. */
  readonly picked: (picture: PickedPicture) => Omit<PictureEntry, 'PictureId'>
  /** What an upload changes. */
  readonly uploaded: Partial<PictureEntry>
}

/** Of a log or a message that is being written. */
export const LOG_PICTURES: PictureKind = {
  prefix: 'image-ticket-log',
  picked: ({ uri }) => ({ uri }),
  uploaded: { loaded: true },
}

/** Of the remark on an inspection's sub-item. */
export const INSPECTION_PICTURES: PictureKind = {
  prefix: 'image-ticket-inspection',
  picked: ({ uri, filename }) => ({ uri, FileName: filename }),
  uploaded: { loaded: true, uri: null },
}

export function changePictures(
  kind: PictureKind,
  pictures: readonly PictureEntry[],
  change: PictureChange,
  time: number,
): readonly PictureEntry[] {
  switch (change.action) {
    case 'add': {
      const key = [kind.prefix, change.ticketId, change.userId, time].join('-')
      const added = change.value.map((picture, index) => ({
        PictureId: `${key}-${pictures.length + index}`,
        ...kind.picked(picture),
      }))
      return [...pictures, ...added]
    }
    case 'uploaded':
      return pictures.map(entry =>
        entry.PictureId === change.value.PictureId ? { ...entry, ...kind.uploaded } : entry,
      )
    case 'delete':
      return pictures.filter(entry => entry.PictureId !== change.value.PictureId)
  }
}
