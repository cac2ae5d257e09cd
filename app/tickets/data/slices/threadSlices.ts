import { listOf, type AppAction } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import {
  commonReducer,
  lastAnswerOnly,
  type Asked,
  type Reducer,
  type Slice,
} from '@/app/core/common/slices'
import { triple } from '@/app/tickets/data/actions/actionKinds'
import type { TicketLog } from '@/app/tickets/data/ticketRecords'
import { NO_RIGHT } from './ticketFailures'

/** The logs or the messages of one work order. */
type Thread = {
  /** Null until they have come, and when they are to be loaded anew. */
  readonly data: readonly TicketLog[] | null
  readonly isFetching: boolean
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

type Names = {
  readonly load: string
  readonly save: string
  readonly remove: string
  /** The type of the action that brings the list from this phone. */
  readonly fromPhone?: string
}

/** `own` adds what only one of the two lists holds; it sees what the shared part has done. */
function threadSlice<S extends Thread>(
  initial: S,
  names: Names,
  own: (state: S, action: AppAction) => S,
): Slice<S> {
  const [asked, answered, unanswered] = triple(names.load)
  const [, saved, unsaved] = triple(names.save)
  const [, removed, unremoved] = triple(names.remove)

  const shared: Reducer<S> = (state = initial, action) => {
    switch (action.type) {
      case asked:
        return { ...state, isFetching: true }
      case answered: {
        const data = listOf<TicketLog>(action)
        return { ...state, data, ticketId: action.ticketId as Id, isFetching: false }
      }
      case unanswered:
      case unsaved:
      case unremoved:
        return { ...state, isFetching: false }
      case saved:
      case removed:
        return { ...state, data: null }
      default:
        return state
    }
  }
  return {
    reducer: lastAnswerOnly(
      asked,
      commonReducer((state, action) => own(shared(state, action), action), initial),
      names.fromPhone,
    ),
    restateError: action =>
      [unanswered, unsaved, unremoved].includes(action.type)
        ? failures.restate(action)
        : action.error,
  }
}

export const logListSlice = threadSlice<LogListState>(
  EMPTY,
  {
    load: 'TICKET_LOGS',
    save: 'TICKET_LOG_SAVE',
    remove: 'TICKET_LOG_DELETE',
    fromPhone: 'TICKET_LOG_CACHE_LOAD',
  },
  (state, action) => {
    switch (action.type) {
      case 'TICKET_LOGS_SUCCESS':
        return { ...state, cacheLogCount: null }
      case 'TICKET_LOG_CACHE_LOAD': {
        const { ticketId, logs } = action as AppAction & { ticketId: Id; logs?: TicketLog[] }
        const data = logs ?? []
        return { ...state, data, ticketId, cacheLogCount: data.length, isFetching: false }
      }
      default:
        return state
    }
  },
)

export const msgListSlice = threadSlice<MsgListState>(
  { ...EMPTY, msgCount: 0 },
  { load: 'TICKET_MESSAGES', save: 'TICKET_MESSAGE_SAVE', remove: 'TICKET_MESSAGE_DELETE' },
  (state, action) => {
    switch (action.type) {
      case 'TICKET_MESSAGES_SUCCESS':
        return { ...state, msgCount: state.data?.length ?? 0 }
      case 'TICKET_MESSAGE_SAVE_SUCCESS':
        return { ...state, msgCount: state.msgCount + 1 }
      case 'TICKET_MESSAGE_DELETE_SUCCESS':
        return { ...state, msgCount: state.msgCount - 1 }
      default:
        return state
    }
  },
)
