import type { Id } from '@/app/core/common/id'
import { inTime } from '@/app/core/net/inTime'
import { sendFile } from '@/app/media/attachments/sendFile'
import { ticketCache } from '@/app/offline/ticketCache'
import { worksOffline } from '@/app/tickets/detail/newestOrHeld'
import type { StorePicture } from '@/app/media/pictures/ticketPicture'
import { ofEntry, type PictureEntry } from '@/app/media/pictures/ticketPicture'
import { copyPicture } from '@/platform/copyPicture'
import { copyFile, fileExists, localAddress, pathIn } from '@/platform/files'

/** It lies on this phone alone. */
export const isPending = ({ uri, loaded }: PictureEntry): boolean => Boolean(uri) && loaded !== true

/** Stores a picture at the service, under the key that it got here. */
export async function sendPicture({ uri, ...picture }: PictureEntry): Promise<PictureEntry> {
  const { PictureId } = picture
  await sendFile({
    path: '/kiba-bff/bff/zizu/rest/commonUploadFile',
    parts: [
      { name: 'deviceId', value: '' },
      { name: 'fileType', value: '0' },
      { name: 'file', file: { uri: uri!, fileName: PictureId, type: 'image/jpg' } },
    ],
  })
  // Its key leads to it without a connection, too.
  await copyFile(uri!, pathIn('media', PictureId)).catch(() => {})
  return { ...picture, loaded: true }
}

/** Where its key leads to it, also when the user deletes the photo, or ends the app before saving. */
export async function keepPicture({ uri, ...picture }: PictureEntry): Promise<PictureEntry> {
  const path = pathIn('media', picture.PictureId)
  await copyPicture(uri!, path)
  return { ...picture, uri: path }
}

/**
 * What was added without a connection goes before the entry does; one that is no longer on this phone
 * is left out. Rejects when one did not arrive.
 */
export async function sendPending(
  pictures: readonly PictureEntry[],
): Promise<readonly PictureEntry[]> {
  const sent: PictureEntry[] = []
  for (const picture of pictures) {
    if (!isPending(picture)) sent.push(picture)
    else if (await fileExists(localAddress(picture.uri!))) sent.push(await sendPicture(picture))
  }
  return sent
}

type Place = {
  readonly ticketId: Id
  readonly userId?: Id
  /** Keys begin with it. */
  readonly prefix: 'image-ticket-log' | 'image-ticket-inspection'
}

/** Puts new pictures where they stay: at the service, or on this phone until there is a connection. */
export function createStore({ ticketId, userId, prefix }: Place): StorePicture {
  let count = 0
  return async ({ uri = '', name }) => {
    count += 1
    const picture: PictureEntry = {
      PictureId: [prefix, ticketId, userId, Date.now(), count].join('-'),
      // The photos of a log go without a name.
      ...(prefix === 'image-ticket-inspection' && { FileName: name }),
    }
    const keep = async () => ofEntry(await keepPicture({ ...picture, uri }))
    try {
      if (await worksOffline(ticketId)) return await keep()
      // Of an order that this phone holds, it can leave later, with what it belongs to.
      const canWait = await ticketCache.isTicketInCache(ticketId)
      const sent = sendPicture({ ...picture, uri }).then(entry => ({ ...ofEntry(entry), uri }))
      return await (canWait ? inTime(sent).catch(keep) : sent)
    } catch (error) {
      console.warn('A picture was not stored.', error)
      return 'failed'
    }
  }
}
