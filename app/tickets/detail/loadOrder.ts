import { errorCode, payloadOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { reasonOf } from '@/app/core/common/reasonOf'
import { inTime } from '@/app/core/net/inTime'
import { defaultFetch } from '@/app/core/net/networkClient'
import type { Show } from '@/app/core/common/useAnswer'
import { localStr } from '@/app/core/texts/localization'
import { loadTicketById } from '@/app/tickets/data/actions/workOrderActions'
import { storeEpoch } from '@/app/offline/offlineWork'
import { WORK_ORDER } from '@/app/offline/recordForms'
import { refusalIn } from '@/app/offline/serviceAnswers'
import { ticketCache } from '@/app/offline/ticketCache'
import { keepShown } from '@/app/offline/upload/uploadQueue'
import { ticketFailures } from '@/app/offline/ticketFailures'
import { workOrderSync } from '@/app/offline/workOrderSync'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { isQueued, newestOrHeld } from './newestOrHeld'
import { keptId, toOrder } from './orderRecord'

export type LoadedOrder = {
  readonly order: ServerTicket
  /** It is this phone's copy: there is no connection, or the service lacks what was done here. */
  readonly isOffline: boolean
  /** Work on it waits here. */
  readonly isQueued?: boolean
}

/** The work order as the service holds it now. */
export async function askOrder(ticketId: Id, fromHex = false): Promise<ServerTicket> {
  const { url } = loadTicketById(ticketId, fromHex)
  const response = await defaultFetch({ url, verb: 'get' })
  const record = payloadOf<ServerTicket | null>({ type: '', response })
  if (record?.Id === undefined) throw new Error('The service has answered no work order.')
  return toOrder(record)
}

async function orSayWhyNot<T>(ticketId: Id, answer: Promise<T>): Promise<T | null> {
  try {
    return await inTime(answer)
  } catch (failure) {
    console.warn('An order did not load, and nothing of it is saved.', ticketId, failure)
    const reason = textOfFailure(failure)
    if (reason) modalAlert.alert(localStr('app_save_failed'), reason)
    return null
  }
}

/**
 * The order that a save lays its changes over. Null where it does not load, and the user knows: over
 * what this phone knew, the save would undo what others have done since.
 */
export const askNewest = (ticketId: Id): Promise<ServerTicket | null> =>
  orSayWhyNot(ticketId, askOrder(ticketId))

/** The same for what this phone can keep: where no answer comes, its own copy says so. */
export const askNewestOrHeld = (ticketId: Id): Promise<LoadedOrder | null> =>
  orSayWhyNot(ticketId, loadOrder(String(ticketId)))

async function copyOf(id: string): Promise<ServerTicket | null> {
  const [record, Logs] = await Promise.all([
    ticketCache.getTicketFromCache(id),
    ticketCache.getTicketLogsFromCache(id),
  ])
  return record && toOrder({ ...record, Logs })
}

/** Without a connection, an order that was opened before can be worked on. */
function keep(order: ServerTicket, began: number): void {
  const upload = { form: WORK_ORDER, ticketId: String(order.Id), began }
  keepShown(upload, order).catch(error => console.warn('An order was not kept.', order.Id, error))
}

export function loadOrder(
  ticketId: string,
  fromHex = false,
  show?: Show<LoadedOrder>,
): Promise<LoadedOrder> {
  const id = keptId(ticketId, fromHex)
  return newestOrHeld({
    id,
    async ask() {
      const began = storeEpoch()
      const isUpToDate = workOrderSync.noteQuestion(id)
      const order = await askOrder(ticketId, fromHex)
      if (isUpToDate()) keep(order, began)
      return { order, isOffline: false }
    },
    async readHeld() {
      const copy = await copyOf(id)
      return copy && { order: copy, isOffline: true, isQueued: await isQueued(id) }
    },
    show,
  })
}

const failures = ticketFailures()

const SESSION_ENDED = '401'

/** Why an order did not load; "" where nobody says it, or the login above it does. */
export function textOfFailure(error: unknown): string {
  const action = { type: '', error }
  if (errorCode(action) === SESSION_ENDED) return ''
  return (refusalIn(error) && failures.errorMessageOf(action)) || reasonOf(error)
}
