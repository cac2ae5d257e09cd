import { isRecord } from '@/app/core/common/json'
import { ABNORMAL_TICKET } from '@/app/offline/recordForms'
import { createTicketSync } from '@/app/offline/upload/ticketSync'
import { findUploads } from '@/app/offline/upload/uploadQueue'
import { createUploader, Refusal, type UploadRoad } from '@/app/offline/upload/uploadTicket'
import { session } from '@/modules/abnormal-ticket/service/session'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { hasLocalPicture, sendPictures } from './sendPictures'
import { toSyncOperation } from './syncOperations'

const GONE = '10010'
/** The service refuses with a text as its code. A number is an HTTP status, or a missing answer. */
const isRefused = (code: string | number) => typeof code === 'string'

const road: UploadRoad = {
  form: ABNORMAL_TICKET,
  user: () => session.current().userId,
  async ask(ticketId) {
    const { code, data, msg = '' } = await ticketService.detail(ticketId)
    if (code === GONE) return 'gone'
    if (code === '0') return isRecord(data) ? data : 'unreached'
    return isRefused(code) ? new Refusal(msg) : 'unreached'
  },
  async send(_, rows) {
    const user = session.current()
    const operations = rows.map(row => toSyncOperation(row, user))
    const { code, msg = '' } = await ticketService.sync(operations)
    if (code === '0') return 'taken'
    return isRefused(code) ? { refusal: msg } : 'unknown'
  },
  hasLocalPicture,
  sendPictures,
}

/** Brings the work of this module that was done without a connection to the service. */
export function createSync() {
  const { uploadTicket, giveUp, ...notes } = createUploader(road)
  const sync = createTicketSync({
    find: () => findUploads(ABNORMAL_TICKET),
    upload: uploadTicket,
    giveUp,
  })
  return { ...sync, ...notes }
}

export const ticketSync = createSync()
