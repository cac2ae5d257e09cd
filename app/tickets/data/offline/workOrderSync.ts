/*
 * Connects work orders to the shared uploader: the road supplies the requests, createUploader
 * decides which rows go and when, and createTicketSync is given that upload together with the
 * search and the giving up.
 */
import { defaultFetch } from '@/app/core/net/networkClient'
import { secureStore } from '@/app/core/session/secureStore'
import { WORK_ORDER } from './recordForms'
import { askTicket, refusalIn } from './serviceAnswers'
import { ticketCache } from './ticketCache'
import { createTicketSync } from './upload/ticketSync'
import { findUploads } from './upload/uploadQueue'
import { createUploader, type UploadRoad } from './upload/uploadTicket'
import { toUploadEntry } from './workOrderEntries'

const road: UploadRoad = {
  form: WORK_ORDER,
  user: () => secureStore.getUser()?.Name as string | undefined,
  ask: ticketId => askTicket(`/qoxapi/api/tickets/${encodeURIComponent(ticketId)}`),
  async send(ticketId, rows) {
    const url = `/qoxapi/api/tickets/submit/${encodeURIComponent(ticketId)}`
    try {
      // One request carries the whole batch, so a refusal of several rows names no culprit;
      // uploadTicket then sends them singly.
      await defaultFetch({ url, verb: 'post', body: rows.map(toUploadEntry) })
      return 'taken'
    } catch (failure) {
      const refusal = refusalIn(failure)
      // Without a stated refusal the rows may still have arrived: 'unknown' keeps them queued and
      // blocks another send for LATE, 30 seconds.
      return refusal ? { refusal } : 'unknown'
    }
  },
  // No screen takes pictures of work orders offline yet.
  sendPictures: async () => false,
}

/** Brings the unsent work on work orders to the service. */
export const workOrderSync = createTicketSync({
  find: () => findUploads(WORK_ORDER),
  upload: createUploader(road).uploadTicket,
  giveUp: ticketCache.clearTicket,
})
