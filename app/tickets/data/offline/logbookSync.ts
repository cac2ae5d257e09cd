import { defaultFetch } from '@/app/core/net/networkClient'
import { toLogbookEntry } from './logbookEntry'
import { storeEpoch, writeOf } from './offlineWork'
import { askTicket, refusalIn } from './serviceAnswers'
import { ticketCache } from './ticketCache'
import { createTicketSync } from './upload/ticketSync'
import type { UploadOutcome } from './upload/uploadTicket'

const PATH = '/qoxapi/api/LogBookTickets'

const findRow = async (ticketId: string) =>
  (await ticketCache.getUnSyncServiceTickets()).find(row => row.ticket_id === ticketId)

/** Why the service refuses the ticket, though it may answer with success; null when it has taken it. */
async function send(entry: object): Promise<string | null> {
  const answer = await defaultFetch<readonly { IsSuccess?: boolean; Code?: string }[]>({
    url: `${PATH}/UploadOfflineTicket`,
    verb: 'post',
    body: [entry],
  })
  return answer[0]?.IsSuccess === true ? null : (answer[0]?.Code ?? '')
}

/** A ticket has one row. Its tasks may arrive twice, which changes nothing: the row needs no mark. */
async function upload(ticketId: string): Promise<UploadOutcome> {
  const began = storeEpoch()
  const end = (state: UploadOutcome['state']) => ({ state, refusals: [] })
  for (let row = await findRow(ticketId); row; row = await findRow(ticketId)) {
    const { id } = row
    const held = await askTicket(`${PATH}/GetTicketByTicketId/${encodeURIComponent(ticketId)}`)
    if (held === 'gone' || held === 'unreached') return end(held)
    const entry = toLogbookEntry(row, held.Status as number | undefined)
    try {
      const reason = entry.status || entry.content ? await send(entry) : null
      if (reason !== null) return { state: 'refused', refusals: [{ change: row, reason }] }
    } catch (failure) {
      const reason = refusalIn(failure)
      return reason ? { state: 'refused', refusals: [{ change: row, reason }] } : end('unreached')
    }
    // What was changed meanwhile has a row of its own.
    await writeOf(began, run => run('delete from service_ticket_operation where id = ?', [id]))
  }
  return end('sent')
}

/** Brings the unsent work on logbook tickets to the service. */
export const logbookSync = createTicketSync({
  find: async () => (await ticketCache.getUnSyncServiceTickets()).map(row => row.ticket_id),
  upload,
  giveUp: ticketCache.clearServiceTicketById,
})
