import { listOf, recordsIn, type ApiCallAction } from '@/app/core/common/actions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { sameId, type Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import type { Show } from '@/app/core/common/useAnswer'
import { reasonOf } from '@/app/core/common/reasonOf'
import { defaultFetch } from '@/app/core/net/networkClient'
import {
  deleteLog,
  deleteMessage,
  loadTicketLogs,
  loadTicketMsgs,
  setMessageToRead,
} from '@/app/tickets/data/actions/logActions'
import { TICKET_LOG_DELETE } from '@/app/offline/queuedOperation'
import { ticketFailures } from '@/app/offline/ticketFailures'
import { ticketCache } from '@/app/offline/ticketCache'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import { toLog } from '@/app/tickets/detail/orderRecord'
import { newestOrHeld } from '@/app/tickets/detail/newestOrHeld'
import { changeLog } from './changeLog'
// Says what the service's refusals mean.
import '@/app/tickets/data/slices/ticketSlice'

export type Entries = readonly TicketLog[]

const ask = async ({ url }: ApiCallAction): Promise<Entries> =>
  recordsIn(
    { logs: listOf<TicketLog>({ type: '', response: await defaultFetch({ url, verb: 'get' }) }) },
    'logs',
  ).map(toLog)

/** As the service has them now. */
export const askLogs = (ticketId: Id): Promise<Entries> => ask(loadTicketLogs(ticketId))
export const askMessages = (ticketId: Id): Promise<Entries> => ask(loadTicketMsgs(ticketId))

/** Those of an order that this phone holds show without the service, too. */
export const loadLogs = (ticketId: Id, show?: Show<Entries>): Promise<Entries> =>
  newestOrHeld({
    id: String(ticketId),
    ask: () => askLogs(ticketId),
    readHeld: async () =>
      (await ticketCache.isTicketInCache(ticketId))
        ? ticketCache.getTicketLogsFromCache(ticketId)
        : null,
    show,
  })

const failures = ticketFailures()

/** Why the service does not show them; "" where it gives no reason that a user could read. */
export const reasonOfRefusal = (error: unknown): string =>
  reasonOf(failures.alertOf({ type: '', error }))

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
    const call = deleteLog(ticketId, log.Id)
    const isGone = (await ticketCache.isTicketInCache(ticketId))
      ? (await changeLog({ ticketId, operation: TICKET_LOG_DELETE, log, call })) !== 'failed'
      : await dispatch(removal(call, () => askLogs(ticketId), log.Id))
    // The order on the screen below counts its logs.
    if (isGone) emitAppEvent('dataChanged')
    return isGone
  }
