import type { Id } from '@/app/core/common/id'
import { ofEntry, type StorePicture } from '@/app/media/pictures/ticketPicture'
import { sendPending } from '@/app/tickets/detail/editor/entryPictures'

type Place = {
  readonly hierarchyId: Id
  readonly userId?: Id
  /** How many pictures the log has when its editor opens. */
  readonly count: number
}

/** Sends the pictures of a field log as soon as they are chosen. */
export function createLogPictures({ hierarchyId, userId, count }: Place) {
  /** No log can name them yet. */
  const unsaved = new Set<string>()
  let next = count

  const store: StorePicture = async ({ uri = '' }) => {
    const PictureId = ['image-asset-log', hierarchyId, userId, Date.now(), next++].join('-')
    try {
      const [sent] = await sendPending([{ PictureId, uri }])
      if (!sent) return 'gone'
      unsaved.add(PictureId)
      return { ...ofEntry(sent), uri }
    } catch (error) {
      console.warn('A picture of a field log was not stored.', error)
      return 'failed'
    }
  }
  return {
    store,
    /** Whether nobody will miss the picture. */
    forget: (key: string): boolean => unsaved.delete(key),
    /** Even without an answer, the log may have been saved. */
    noteSaving: (): void => unsaved.clear(),
  }
}
