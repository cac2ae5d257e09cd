import { secureStore } from '@/app/core/session/secureStore'
import { queuedAddress } from './queuedAddress'
import { TICKET_CONTENT_CHANGE, type QueuedOperation } from './queuedOperation'
import { WORK_ORDER } from './recordForms'
import { askTicket, sendChange, textOfRefusal } from './serviceAnswers'
import { ticketCache } from './ticketCache'
import { queuedPictures } from './upload/queuedPictures'
import { createTicketSync } from './upload/ticketSync'
import { findUploads } from './upload/uploadQueue'
import { createUploader, type UploadRoad } from './upload/uploadTicket'
import { firstRequest, requestOf } from './workOrderEntries'

/** Of an inspection, only what was changed is sent. */
const changedPart = ({ operation_type }: QueuedOperation) =>
  operation_type === TICKET_CONTENT_CHANGE ? 'update' : undefined

const road: UploadRoad = {
  form: WORK_ORDER,
  user: () => secureStore.getUser()?.Name as string | undefined,
  ask: ticketId => askTicket(`/qoxapi/api/tickets/${encodeURIComponent(ticketId)}`),
  first: firstRequest,
  async send(ticketId, rows) {
    const placed = await Promise.all(rows.map(queuedAddress))
    const answer = await sendChange(requestOf(ticketId, placed))
    return typeof answer === 'string' ? answer : { refusal: textOfRefusal(answer.refusal) }
  },
  ...queuedPictures(changedPart, ticketCache.updateImageUpload),
}

export function createWorkOrderSync() {
  const { uploadTicket, giveUp, ...notes } = createUploader(road)
  const sync = createTicketSync({
    find: () => findUploads(WORK_ORDER),
    upload: uploadTicket,
    giveUp,
  })
  return { ...sync, ...notes }
}

/** Brings the unsent work on work orders to the service. */
export const workOrderSync = createWorkOrderSync()
