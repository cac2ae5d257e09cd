import { listOf, type ApiCallAction } from '@/app/core/common/actions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { sameId, type Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { defaultFetch } from '@/app/core/net/networkClient'
import {
  deleteLog,
  deleteMessage,
  loadTicketLogs,
  loadTicketMsgs,
  setMessageToRead,
} from '@/app/tickets/data/actions/logActions'
import { TICKET_LOG_DELETE } from '@/app/offline/queuedOperation'
import { refusalIn } from '@/app/offline/serviceAnswers'
import { ticketCache } from '@/app/offline/ticketCache'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import { worksOffline } from '@/app/tickets/detail/loadOrder'
import { keepLog, mustKeep } from './keepLog'
// Says what the service's refusals mean.
import '@/app/tickets/data/slices/ticketSlice'

export type Entries = readonly TicketLog[]

const ask = async ({ url }: ApiCallAction): Promise<Entries> =>
  listOf({ type: '', response: await defaultFetch({ url, verb: 'get' }) })

/** As the service has them now. */
export const askLogs = (ticketId: Id): Promise<Entries> => ask(loadTicketLogs(ticketId))
export const askMessages = (ticketId: Id): Promise<Entries> => ask(loadTicketMsgs(ticketId))

/** The logs of an order that is worked on without a connection are those of this phone. */
export async function loadLogs(ticketId: Id): Promise<Entries> {
  if (await worksOffline(ticketId)) return ticketCache.getTicketLogsFromCache(ticketId)
  try {
    return await askLogs(ticketId)
  } catch (failure) {
    // The phone may not have noticed yet that the connection has gone.
    const isHeld = !refusalIn(failure) && (await ticketCache.isTicketInCache(ticketId))
    if (!isHeld) throw failure
    return ticketCache.getTicketLogsFromCache(ticketId)
  }
}

/** Nobody waits for this, and it is done again with the next visit. */
export function markAsRead(ticketId: Id): void {
  const { url } = setMessageToRead(ticketId)
  defaultFetch({ url, verb: 'get' }).catch(error => console.warn('The messages stay new.', error))
}

/** Without an answer, the service tells whether the entry is still there. */
const removal = (call: ApiCallAction, load: () => Promise<Entries>, id: Id) => ({
  ...call,
  find: async () => ((await load()).some(({ Id }) => sameId(Id, id)) ? undefined : true),
})

export const removeMessage =
  (ticketId: Id, { Id }: TicketLog): Thunk<Promise<boolean>> =>
  dispatch =>
    dispatch(removal(deleteMessage(ticketId, Id), () => askMessages(ticketId), Id))

/** Answers whether the log is gone; if not, the user knows why. */
export const removeLog =
  (ticketId: Id, log: TicketLog): Thunk<Promise<boolean>> =>
  async dispatch => {
    let isGone: boolean
    if (await mustKeep(ticketId, log)) isGone = await keepLog(TICKET_LOG_DELETE, log)
    else {
      isGone = await dispatch(removal(deleteLog(ticketId, log.Id), () => askLogs(ticketId), log.Id))
      if (isGone) await ticketCache.showLogChange(TICKET_LOG_DELETE, log)
    }
    // The order on the screen below counts its logs.
    if (isGone) emitAppEvent('dataChanged')
    return isGone
  }
