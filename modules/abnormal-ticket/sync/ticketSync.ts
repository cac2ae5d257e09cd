import { isRecord } from '@/app/core/common/json'
import { ABNORMAL_TICKET } from '@/app/offline/recordForms'
import { createTicketSync } from '@/app/offline/upload/ticketSync'
import { findUploads } from '@/app/offline/upload/uploadQueue'
import { createUploader, type UploadRoad } from '@/app/offline/upload/uploadTicket'
import { session } from '@/modules/abnormal-ticket/service/session'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { hasLocalPicture, sendPictures } from './sendPictures'
import { toSyncOperation } from './syncOperations'

const GONE = '10010'
/** The service's own codes for a session that has ended. */
const NO_SESSION: readonly unknown[] = ['401', '8']

const road: UploadRoad = {
  form: ABNORMAL_TICKET,
  user: () => session.current().userId,
  async ask(ticketId) {
    const { code, data } = await ticketService.detail(ticketId)
    if (code === GONE) return 'gone'
    return code === '0' && isRecord(data) ? data : 'unreached'
  },
  async send(_, rows) {
    const user = session.current()
    const { code, msg = '' } = await ticketService.sync(rows.map(row => toSyncOperation(row, user)))
    if (code === '0') return 'taken'
    return typeof code === 'number' || NO_SESSION.includes(code) ? 'unknown' : { refusal: msg }
  },
  hasLocalPicture,
  sendPictures,
}

/** Brings the work of this module that was done without a connection to the service. */
export function createSync() {
  const { uploadTicket, giveUp, noteDeparture } = createUploader(road)
  const sync = createTicketSync({
    find: () => findUploads(ABNORMAL_TICKET),
    upload: uploadTicket,
    giveUp,
  })
  return { ...sync, noteDeparture }
}

export const ticketSync = createSync()
