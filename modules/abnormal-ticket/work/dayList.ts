import { isConnected } from '@/app/core/session/reachability'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { ticketService, type TicketQuery } from '@/modules/abnormal-ticket/service/ticketService'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { kept } from './kept'

type Tickets = readonly AbnormalTicket[]

async function ticketsWithUnsentWork(): Promise<Tickets> {
  const rows = await ticketCacheAsync.getUnSyncTickets()
  if (rows.length === 0) return []
  const ids = rows.map(row => row.ticket_id)
  return (await ticketCacheAsync.getTicketFromCache(ids, true)) ?? []
}

/** A ticket with work that waits for the service stands as the user has left it. */
async function asLeftHere(asked: Promise<ApiResult<Tickets>>): Promise<ApiResult<Tickets>> {
  const [result, { data: unsent = [] }] = await Promise.all([asked, kept(ticketsWithUnsentWork())])
  if (!result.data || unsent.length === 0) return result
  const states = new Map(unsent.map(({ id, ticketState }) => [id, ticketState]))
  const data = result.data.map(ticket =>
    states.has(ticket.id) ? { ...ticket, ticketState: states.get(ticket.id) } : ticket,
  )
  return { ...result, data }
}

/** The tickets of a day ("YYYY-MM-DD"); without a connection, those that this phone holds. */
export const loadDay = (day: string): Promise<ApiResult<Tickets>> =>
  isConnected()
    ? asLeftHere(ticketService.ticketsOf(day))
    : kept(ticketCacheAsync.getCacheTicketByDate(day).then(tickets => tickets ?? []))

export const findTickets = (query: TicketQuery): Promise<ApiResult<Tickets>> =>
  asLeftHere(ticketService.search(query))

/** The days that this phone has downloaded. */
export const loadHeldDays = (): Promise<ApiResult<readonly string[]>> =>
  kept(ticketCacheAsync.getCacheDays())
