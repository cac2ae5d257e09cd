import { localStr } from '@/app/core/texts/localization'
import { forLog, type TicketPicture } from '@/app/media/pictures/ticketPicture'
import { contentOf, type QueuedOperation } from '@/app/offline/queuedOperation'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import type { AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import { Refusal } from '@/app/offline/upload/uploadTicket'
import { media } from '@/modules/abnormal-ticket/service/media'

const isLocal = ({ uri, key }: TicketPicture) => Boolean(uri) && !key

/** Earlier versions of the app called the name of a waiting picture `filename`. */
type WaitingPicture = TicketPicture & { readonly filename?: string }

function picturesOf(row: QueuedOperation): readonly TicketPicture[] {
  const { pictures } = contentOf(row) as unknown as AbnormalTicketLog
  return (pictures ?? []).map(({ filename, ...picture }: WaitingPicture) => ({
    ...picture,
    name: picture.name ?? filename,
  }))
}

export const hasLocalPicture = (row: QueuedOperation): boolean => picturesOf(row).some(isLocal)

type Outcome = 'sent' | 'waiting' | 'refused'

/** By what the queue still says, on a full phone: pictures that are sent already. */
const unnoted = new Map<string | null, readonly TicketPicture[]>()

/** An uploaded picture stays in the log by its key, a waiting one as it is; a lost one is left out. */
async function sendPicturesOf(row: QueuedOperation): Promise<Outcome> {
  const sent: TicketPicture[] = []
  let isRefused = false
  for (const picture of unnoted.get(row.new_content) ?? picturesOf(row)) {
    const stored = isLocal(picture) ? await media.upload(picture) : null
    isRefused ||= stored === 'refused'
    if (typeof stored === 'object') sent.push(stored ? forLog(stored) : picture)
    else if (stored !== 'gone') sent.push(picture)
  }
  const content = JSON.stringify({ ...contentOf(row), pictures: sent })
  await ticketCacheAsync.updateImageUpload(row, content).catch(error => {
    unnoted.set(row.new_content, sent)
    throw error
  })
  if (isRefused) return 'refused'
  return sent.some(isLocal) ? 'waiting' : 'sent'
}

/** Sends the pictures of queued logs ahead of them. False when one has to wait. */
export async function sendPictures(logs: readonly QueuedOperation[]): Promise<boolean | Refusal> {
  const outcomes: Outcome[] = []
  try {
    for (const row of logs) outcomes.push(await sendPicturesOf(row))
  } catch (error) {
    // No further try can note it before the user has made room.
    console.warn('Pictures were sent, and this phone could not note it.', error)
    return new Refusal(localStr('app_phone_full'))
  }
  if (outcomes.includes('refused')) return new Refusal(localStr('app_picture_refused'))
  return outcomes.every(outcome => outcome === 'sent')
}
