import type { Id } from '@/app/core/common/id'
import { inTime } from '@/app/core/net/inTime'
import { keepPicture, sendPicture } from '@/app/tickets/detail/editor/entryPictures'
import { isWorkedOnHere } from '@/app/tickets/service/detail/loadServiceTicket'
import type { StorePicture } from '@/app/media/pictures/ticketPicture'
import type { TicketPicture } from '@/app/media/pictures/ticketPicture'

/**
 * Copies new pictures to this phone, then uploads them, except for a downloaded ticket. A picture whose
 * upload fails is sent with its task. `onKept` is called as soon as the phone has the copy.
 */
export function createLogStore(
  ticketId: Id,
  onKept: (picture: TicketPicture, kept: TicketPicture) => void,
): StorePicture {
  let count = 0
  return async picture => {
    const { uri, name } = picture
    const PictureId = `logbook-image-${Date.now()}-${count}`
    count += 1
    try {
      const stored = await keepPicture({ PictureId, uri })
      const kept = { name, key: PictureId, uri: stored.uri ?? undefined }
      onKept(picture, kept)
      if (await isWorkedOnHere(ticketId)) return kept
      return await inTime(sendPicture(stored)).then(
        () => ({ name, key: PictureId }),
        error => {
          console.warn('A picture was not sent yet.', error)
          return kept
        },
      )
    } catch (error) {
      console.warn('A picture was not kept.', error)
      return 'failed'
    }
  }
}
