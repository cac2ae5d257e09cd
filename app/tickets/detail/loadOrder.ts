import { errorCode, payloadOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { reasonOf } from '@/app/core/common/reasonOf'
import { defaultFetch } from '@/app/core/net/networkClient'
import { isConnected } from '@/app/core/session/reachability'
import { loadTicketById } from '@/app/tickets/data/actions/workOrderActions'
import { storeEpoch } from '@/app/offline/offlineWork'
import { WORK_ORDER } from '@/app/offline/recordForms'
import { refusalIn } from '@/app/offline/serviceAnswers'
import { ticketCache } from '@/app/offline/ticketCache'
import { keepShown } from '@/app/offline/upload/uploadQueue'
import { ticketFailures } from '@/app/offline/ticketFailures'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { keptId, toOrder } from './orderRecord'

export type LoadedOrder = {
  readonly order: ServerTicket
  /** It is this phone's copy: there is no connection, or the service lacks what was done here. */
  readonly isOffline: boolean
}

/** The work order as the service holds it now. */
export async function askOrder(ticketId: Id, fromHex = false): Promise<ServerTicket> {
  const { url } = loadTicketById(ticketId, fromHex)
  const response = await defaultFetch({ url, verb: 'get' })
  const record = payloadOf<ServerTicket | null>({ type: '', response })
  if (record?.Id === undefined) throw new Error('The service has answered no work order.')
  return toOrder(record)
}

async function copyOf(id: string): Promise<ServerTicket | null> {
  const [record, Logs] = await Promise.all([
    ticketCache.getTicketFromCache(id),
    ticketCache.getTicketLogsFromCache(id),
  ])
  return record && { ...record, Logs }
}

/**
 * Whether what is done to the order now has to wait on this phone. It queues up behind work that the
 * service has not got yet, also with a connection: it could not be done before that.
 */
export async function worksOffline(id: Id): Promise<boolean> {
  if (!(await ticketCache.isTicketInCache(id))) return false
  return !isConnected() || (await ticketCache.isTicketUpdatedInCache(id))
}

/** Without a connection, an order that was opened before can be worked on. */
function keep(order: ServerTicket, began: number): void {
  const upload = { form: WORK_ORDER, ticketId: String(order.Id), began }
  keepShown(upload, order).catch(error => console.warn('An order was not kept.', order.Id, error))
}

export async function loadOrder(ticketId: string, fromHex = false): Promise<LoadedOrder> {
  const id = keptId(ticketId, fromHex)
  if (!isConnected() || (await worksOffline(id))) {
    const copy = await copyOf(id)
    if (copy) return { order: copy, isOffline: true }
  }
  const began = storeEpoch()
  try {
    const order = await askOrder(ticketId, fromHex)
    keep(order, began)
    return { order, isOffline: false }
  } catch (failure) {
    // The phone may not have noticed yet that the connection has gone.
    const copy = failure instanceof Error ? await copyOf(id) : null
    if (!copy) throw failure
    return { order: copy, isOffline: true }
  }
}

const failures = ticketFailures()

const SESSION_ENDED = '401'

/** Why an order did not load; "" where nobody says it, or the login above it does. */
export function textOfFailure(error: unknown): string {
  const action = { type: '', error }
  if (errorCode(action) === SESSION_ENDED) return ''
  return (refusalIn(error) && failures.errorMessageOf(action)) || reasonOf(error)
}
