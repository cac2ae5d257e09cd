import { payloadOf, type ApiCallAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { defaultFetch } from '@/app/core/net/networkClient'
import { isConnected } from '@/app/core/session/reachability'
import {
  serviceTicketLoadById,
  serviceTicketLoadCacheById,
} from '@/app/tickets/data/actions/serviceTicketActions'
import { ticketCache } from '@/app/offline/ticketCache'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import type { ServiceTicketRecord } from '@/app/tickets/service/model/serviceRecords'

/** The service lacks what was done here. */
export const isWaiting = (ticketId: Id): Promise<boolean> =>
  ticketCache.isServiceTicketUpdatedInCache(ticketId)

/** The ticket is shown, and worked on, as this phone holds it. */
export const isWorkedOnHere = async (ticketId: Id): Promise<boolean> =>
  (await isWaiting(ticketId)) ||
  (!isConnected() && (await ticketCache.isServiceTicketInCache(ticketId)))

export const showHeld =
  (ticketId: Id): Thunk<Promise<boolean>> =>
  async dispatch => {
    const [held] = (await ticketCache.getServiceTicketFromCache(ticketId)) ?? []
    if (held) dispatch(serviceTicketLoadCacheById(held))
    return held !== undefined
  }

/** Asks the service, and keeps what it answers for work without a connection. */
export const ask =
  (call: ApiCallAction): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isDone = await dispatch(call)
    const { data } = selectTickets(getState()).serviceTicket
    if (isDone && data) void ticketCache.refreshServiceTicket(data)
    return isDone
  }

/** Rejects when there is nothing to show. */
export const loadServiceTicket =
  (ticketId: Id): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if ((await isWorkedOnHere(ticketId)) && (await dispatch(showHeld(ticketId)))) return
    const isLoaded = await dispatch(ask(serviceTicketLoadById(ticketId)))
    const { data, errorMessage } = selectTickets(getState()).serviceTicket
    if (isLoaded && data) return
    // The phone may not have noticed yet that the connection has gone.
    if (!errorMessage && (await dispatch(showHeld(ticketId)))) return
    throw new Error('The logbook ticket did not load.')
  }

/** The ticket as the service holds it now. */
export async function askServiceTicket(ticketId: Id): Promise<ServiceTicketRecord> {
  const { url } = serviceTicketLoadById(ticketId)
  const response = await defaultFetch({ url, verb: 'get' })
  const ticket = payloadOf<ServiceTicketRecord | null>({ type: '', response })
  if (!ticket) throw new Error('The service has answered no logbook ticket.')
  return ticket
}
