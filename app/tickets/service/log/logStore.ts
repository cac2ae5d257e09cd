import type { Id } from '@/app/core/common/id'
import { keepPicture, sendPicture } from '@/app/tickets/detail/editor/entryPictures'
import { isWorkedOnHere } from '@/app/tickets/service/detail/loadServiceTicket'
import type { StorePicture } from '@/modules/ticket-kit/media/ticketMedia'

/** Puts new pictures at the service or, while the ticket is worked on here, keeps them on this phone. */
export function createLogStore(ticketId: Id): StorePicture {
  let count = 0
  return async ({ uri, name }) => {
    const picture = { PictureId: `logbook-image-${Date.now()}-${count}`, uri }
    count += 1
    try {
      const isKept = await isWorkedOnHere(ticketId)
      const stored = await (isKept ? keepPicture(picture) : sendPicture(picture))
      return { name, key: stored.PictureId, uri: stored.uri ?? undefined }
    } catch (error) {
      console.warn('A picture was not stored.', error)
      return 'failed'
    }
  }
}
