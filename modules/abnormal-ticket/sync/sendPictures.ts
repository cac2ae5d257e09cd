import { contentOf, type QueuedOperation } from '@/app/offline/queuedOperation'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import type { AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import { media } from '@/modules/abnormal-ticket/service/media'
import { forLog, type TicketPicture } from '@/modules/ticket-kit/media/ticketPicture'

const isLocal = ({ uri, key }: TicketPicture) => Boolean(uri) && !key

const picturesOf = (row: QueuedOperation) =>
  (contentOf(row) as unknown as AbnormalTicketLog).pictures ?? []

export const hasLocalPicture = (row: QueuedOperation): boolean => picturesOf(row).some(isLocal)

/** What stays in the log: the picture by its key, itself while it has to wait, nothing once it is gone. */
async function send(picture: TicketPicture): Promise<readonly TicketPicture[]> {
  const stored = await media.upload(picture)
  if (stored === 'gone') return []
  if (stored === 'failed') return [picture]
  return [forLog(stored)]
}

async function sendPicturesOf(row: QueuedOperation): Promise<boolean> {
  const sent: TicketPicture[] = []
  for (const picture of picturesOf(row))
    sent.push(...(isLocal(picture) ? await send(picture) : [picture]))
  await ticketCacheAsync.updateImageUpload(
    row,
    JSON.stringify({ ...contentOf(row), pictures: sent }),
  )
  return !sent.some(isLocal)
}

/** Sends the pictures of queued logs ahead of them. False when one has to wait. */
export async function sendPictures(logs: readonly QueuedOperation[]): Promise<boolean> {
  let isComplete = true
  for (const row of logs) isComplete = (await sendPicturesOf(row)) && isComplete
  return isComplete
}
