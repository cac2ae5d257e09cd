import { contentOf, type QueuedOperation } from '@/app/tickets/data/offline/queuedOperation'
import { ticketCacheAsync } from '@/app/tickets/data/offline/ticketCacheAsync'
import type { AbnormalTicketLog } from '@/modules/abnormal-ticket/records/records'
import { media } from '@/modules/abnormal-ticket/service/media'
import { forLog, type TicketPicture } from '@/modules/ticket-kit/media/ticketPicture'
import { copyFile, pathIn } from '@/platform/files'

const isLocal = ({ uri, key }: TicketPicture) => Boolean(uri) && !key

/** What stays in the log: the picture by its key, itself while it has to wait, nothing once it is gone. */
async function send(picture: TicketPicture): Promise<readonly TicketPicture[]> {
  const stored = await media.upload(picture)
  if (stored === 'gone') return []
  if (stored === 'failed') return [picture]
  // Its key leads to it without a connection, too.
  await copyFile(picture.uri!, pathIn('media', stored.key!)).catch(() => {})
  return [forLog(stored)]
}

async function sendPicturesOf(row: QueuedOperation): Promise<boolean> {
  const log = contentOf(row) as unknown as AbnormalTicketLog
  const sent: TicketPicture[] = []
  for (const picture of log.pictures ?? [])
    sent.push(...(isLocal(picture) ? await send(picture) : [picture]))
  await ticketCacheAsync.updateImageUpload(row, JSON.stringify({ ...log, pictures: sent }))
  return !sent.some(isLocal)
}

/** Sends the pictures of queued logs ahead of them. False when one has to wait. */
export async function sendPictures(logs: readonly QueuedOperation[]): Promise<boolean> {
  let isComplete = true
  for (const row of logs) isComplete = (await sendPicturesOf(row)) && isComplete
  return isComplete
}
