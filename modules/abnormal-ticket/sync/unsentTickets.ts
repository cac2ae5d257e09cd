import { ticketCacheAsync } from '@/app/tickets/data/offline/ticketCacheAsync'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'

/** The tickets that this phone holds with work that the service has not taken yet. */
export async function loadUnsentTickets(): Promise<readonly AbnormalTicket[]> {
  const rows = await ticketCacheAsync.getUnSyncTickets()
  const ids = rows.map(row => row.ticket_id)
  return (await ticketCacheAsync.getTicketFromCache(ids, true)) ?? []
}
