import { defaultFetch } from '@/app/core/net/networkClient'
import { secureStore } from '@/app/core/session/secureStore'
import { queuedAddress } from './queuedAddress'
import type { QueuedOperation } from './queuedOperation'
import { WORK_ORDER } from './recordForms'
import { askTicket, refusalIn, textOfRefusal } from './serviceAnswers'
import { ticketCache } from './ticketCache'
import { queuedPictures } from './upload/queuedPictures'
import { createTicketSync } from './upload/ticketSync'
import { findUploads } from './upload/uploadQueue'
import { createUploader, type UploadRoad } from './upload/uploadTicket'
import { firstRequest, requestOf } from './workOrderEntries'

/** Of an inspection, only what was changed is sent. */
const changedPart = ({ operation_type }: QueuedOperation) =>
  operation_type === 2 ? 'update' : undefined

const road: UploadRoad = {
  form: WORK_ORDER,
  user: () => secureStore.getUser()?.Name as string | undefined,
  ask: ticketId => askTicket(`/qoxapi/api/tickets/${encodeURIComponent(ticketId)}`),
  first: firstRequest,
  async send(ticketId, rows) {
    try {
      const placed = await Promise.all(rows.map(queuedAddress))
      await defaultFetch({ ...requestOf(ticketId, placed), verb: 'post' })
      return 'taken'
    } catch (failure) {
      const code = refusalIn(failure)
      return code ? { refusal: textOfRefusal(code) } : 'unknown'
    }
  },
  ...queuedPictures(changedPart, ticketCache.updateImageUpload),
}

export function createWorkOrderSync() {
  const { uploadTicket, giveUp } = createUploader(road)
  return createTicketSync({ find: () => findUploads(WORK_ORDER), upload: uploadTicket, giveUp })
}

/** Brings the unsent work on work orders to the service. */
export const workOrderSync = createWorkOrderSync()
