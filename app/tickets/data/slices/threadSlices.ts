/*
 * Keeps the logs and the messages of a work order in two slices that share their clauses. An
 * answered load fills the list and names its work order; an answered save or deletion sets data to
 * null, which marks the list as due. A failure ends the fetching and leaves the rows alone. On top
 * of this each slice keeps a count of its own, in clauses that run after the shared ones.
 */
import { listOf } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import { reducerOf, type On } from '@/app/core/common/reducerOf'
import { isKind, type Request } from '@/app/core/common/requests'
import { commonReducer, lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import {
  deleteLog,
  deleteMessage,
  loadTicketLogs,
  loadTicketLogsFromCache,
  loadTicketMsgs,
  saveLog,
  saveMessage,
} from '@/app/tickets/data/actions/logActions'
import type { TicketLog } from '@/app/tickets/data/ticketRecords'
import { NO_RIGHT } from './ticketFailures'

/** The logs or the messages of one work order. */
type Thread = {
  /** Null until they have come, and when they are to be loaded anew. */
  readonly data: readonly TicketLog[] | null
  readonly isFetching: boolean
  /**
   * Set when a list arrives, not when it is asked for, so it names the owner of the rows held.
   */
  readonly ticketId: Id | null
  readonly asked?: Asked
}

export type LogListState = Thread & {
  /** How many logs this phone holds; null once the service has answered. */
  readonly cacheLogCount?: number | null
}
export type MsgListState = Thread & { readonly msgCount: number }

const EMPTY: Thread = { data: null, isFetching: false, ticketId: null }

const failures = failureTable({ [NO_RIGHT.code]: { alert: NO_RIGHT.text } })

/**
 * The actions of a load must carry ticketId: the reducer takes it from there and not from the
 * rows, so an empty list knows its work order too.
 */
type Requests = {
  readonly load: Request<never, { readonly ticketId: Id }>
  readonly save: Request
  readonly remove: Request
}

/** What both lists do. */
const threadClauses = <S extends Thread>(on: On<S>, { load, save, remove }: Requests) => [
  on(load.asked, state => ({ ...state, isFetching: true })),
  on(load.answered, (state, action) => {
    const data = listOf<TicketLog>(action)
    return { ...state, data, ticketId: action.ticketId, isFetching: false }
  }),
  on([load.failed, save.failed, remove.failed], state => ({ ...state, isFetching: false })),
  on([save.answered, remove.answered], state => ({ ...state, data: null })),
]

const restateError =
  ({ load, save, remove }: Requests): Slice<unknown>['restateError'] =>
  action =>
    isKind(action, load.failed, save.failed, remove.failed)
      ? failures.restate(action)
      : action.error

const LOGS: Requests = { load: loadTicketLogs, save: saveLog, remove: deleteLog }

/**
 * An answered load meets two clauses here: the shared one stores the rows, the next one drops the
 * phone's count.
 */
const logReducer = reducerOf<LogListState>(EMPTY, on => [
  ...threadClauses(on, LOGS),
  on(loadTicketLogs.answered, state => ({ ...state, cacheLogCount: null })),
  on(loadTicketLogsFromCache, (state, { ticketId, logs }) => {
    // A phone without logs gives [] and a count of 0, not null, which would mean that the list is
    // due.
    const data = logs ?? []
    return { ...state, data, ticketId, cacheLogCount: data.length, isFetching: false }
  }),
])

export const logListSlice: Slice<LogListState> = {
  reducer: lastAnswerOnly(
    loadTicketLogs,
    commonReducer(logReducer, EMPTY),
    loadTicketLogsFromCache,
  ),
  restateError: restateError(LOGS),
}

const MESSAGES: Requests = { load: loadTicketMsgs, save: saveMessage, remove: deleteMessage }
const NO_MESSAGES: MsgListState = { ...EMPTY, msgCount: 0 }

/**
 * The order matters: the count after a load reads state.data, which the shared clause has just
 * filled. A save or deletion has set data to null by then, so those clauses step the old count
 * instead, as from 2 to 3.
 */
const messageReducer = reducerOf(NO_MESSAGES, on => [
  ...threadClauses(on, MESSAGES),
  on(loadTicketMsgs.answered, state => ({ ...state, msgCount: state.data?.length ?? 0 })),
  on(saveMessage.answered, state => ({ ...state, msgCount: state.msgCount + 1 })),
  on(deleteMessage.answered, state => ({ ...state, msgCount: state.msgCount - 1 })),
])

export const msgListSlice: Slice<MsgListState> = {
  reducer: lastAnswerOnly(loadTicketMsgs, commonReducer(messageReducer, NO_MESSAGES)),
  restateError: restateError(MESSAGES),
}
