import type { Show } from '@/app/core/common/useAnswer'
import { isConnected } from '@/app/core/session/reachability'
import { ABNORMAL_TICKET } from '@/app/offline/recordForms'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import { findUploads } from '@/app/offline/upload/uploadQueue'
import { ticketService, type TicketQuery } from '@/modules/abnormal-ticket/service/ticketService'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { answerOrHeld } from './heldAnswer'
import { kept } from './kept'

type Tickets = readonly AbnormalTicket[]
type States = ReadonlyMap<string, number | undefined>

export type TicketDay = {
  readonly tickets: Tickets
  /** These are the phone's copies, since the service gives no answer. */
  readonly isHeld: boolean
}

const idsWithUnsentWork = async () =>
  (await ticketCacheAsync.getUnSyncTickets()).map(row => row.ticket_id)

/** The states that these tickets have on this phone. */
async function heldStates(findIds: () => Promise<readonly string[]>): Promise<States> {
  const read = async () => {
    const ids = await findIds()
    return ids.length > 0 ? await ticketCacheAsync.getTicketFromCache(ids, true) : null
  }
  const { data } = await kept(read())
  return new Map(data?.map(({ id, ticketState }) => [id, ticketState]))
}

const withStates = (tickets: Tickets, states: States): Tickets =>
  tickets.map(ticket =>
    states.has(ticket.id) ? { ...ticket, ticketState: states.get(ticket.id) } : ticket,
  )

/** Tickets with unsent changes keep the state that the user has given them. */
async function asLeftHere(
  ask: () => Promise<ApiResult<Tickets>>,
  show: Show<TicketDay> = () => false,
): Promise<ApiResult<TicketDay>> {
  // Again, since a sync may have sent some of the changes meanwhile.
  const touched = await heldStates(() => findUploads(ABNORMAL_TICKET))
  show(day => day && { ...day, tickets: withStates(day.tickets, touched) })
  const { data: tickets = [], ...result } = await ask()
  const unsent = await heldStates(idsWithUnsentWork)
  return { ...result, data: { tickets: withStates(tickets, unsent), isHeld: false } }
}

async function heldDay(day: string): Promise<ApiResult<TicketDay | null>> {
  const { data: tickets, ...result } = await kept(ticketCacheAsync.getCacheTicketByDate(day))
  return { ...result, data: tickets ? { tickets, isHeld: true } : null }
}

/**
 * The tickets of a day ("YYYY-MM-DD"). Without a connection, and while the service gives no answer,
 * those that this phone holds.
 */
export async function loadDay(
  day: string,
  show: Show<TicketDay> = () => false,
): Promise<ApiResult<TicketDay>> {
  if (!isConnected()) {
    const { data, ...result } = await heldDay(day)
    return { ...result, data: data ?? { tickets: [], isHeld: true } }
  }
  const showHeld = async () => {
    const { data } = await heldDay(day)
    return Boolean(data) && show(() => data!, 'ready')
  }
  return asLeftHere(() => answerOrHeld(() => ticketService.ticketsOf(day), showHeld), show)
}

export const findTickets = (
  query: TicketQuery,
  show?: Show<TicketDay>,
): Promise<ApiResult<TicketDay>> => asLeftHere(() => ticketService.search(query), show)

/** The days that this phone has downloaded. */
export const loadHeldDays = (): Promise<ApiResult<readonly string[]>> =>
  kept(ticketCacheAsync.getCacheDays())
