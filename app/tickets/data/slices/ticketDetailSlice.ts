import { errorCode, listOf, payloadOf, type AppAction } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import { lastAnswerOnly, type Slice } from '@/app/core/common/slices'
import type {
  InspectionItemChange,
  PatrolItemChange,
  RemarkChange,
} from '@/app/tickets/data/actions/payloads'
import type { ServerTicket, TicketLog } from '@/app/tickets/data/ticketRecords'
import { editMainItem, editRemark } from './inspectionEdits'
import {
  changeRecord,
  EMPTY,
  fail,
  failures,
  hold,
  isAboutShown,
  type TicketDetailState,
} from './ticketDetailState'
import { reduceWrites, signatureField, WRITE_FAILURES } from './ticketDetailWrites'
import { isReported, reportOutcome } from './ticketEvents'

function reduceLoads(state: TicketDetailState, action: AppAction): TicketDetailState {
  switch (action.type) {
    case 'TICKET_LOAD_BYID_REQUEST':
      return {
        ...state,
        ticketFirstId: action.ticketId as Id,
        isFetching: true,
        rejectPosting: 0,
        acceptPosting: 0,
        takesAnswer: true,
      }
    case 'TICKET_LOAD_BYID_SUCCESS':
    case 'TICKET_LOAD_BYID_FAILURE':
      // The user works on meanwhile, and the answer must not undo that.
      if (!state.takesAnswer) return { ...state, isFetching: false }
      return action.type === 'TICKET_LOAD_BYID_SUCCESS'
        ? hold(state, payloadOf(action))
        : fail(state, action)
    case 'TICKET_LOAD_IN_CACHE': {
      const data = action.ticket as ServerTicket
      return {
        ...state,
        data,
        ticketId: data.Id,
        ticketFirstId: data.Id,
        errorMessage: null,
        isFetching: false,
        contentChanged: false,
        summaryChanged: false,
        typed: undefined,
        takesAnswer: false,
      }
    }
    case 'TICKET_RESET':
    case 'LOGOUT_SUCCESS':
      return EMPTY
    default:
      return state
  }
}

/** The work order's logs and messages. */
function reduceThreads(state: TicketDetailState, action: AppAction): TicketDetailState {
  switch (action.type) {
    case 'TICKET_LOGS_SUCCESS':
      return sameId(state.ticketId, action.ticketId as Id)
        ? { ...state, logCount: listOf(action).length }
        : state
    case 'TICKET_LOG_CACHE_LOAD':
      return { ...state, logCount: (action.logs as readonly TicketLog[] | null)?.length ?? 0 }
    case 'TICKET_LOG_SAVE_SUCCESS': {
      const isNew = !action.opt && sameId(state.ticketId, (action.body as TicketLog).TicketId)
      return isNew ? { ...state, logCount: (state.logCount ?? 0) + 1 } : state
    }
    case 'TICKET_MESSAGES_COUNT':
      return { ...state, msgCount: Math.max(0, action.count as number) }
    case 'TICKET_MESSAGE_READED_SUCCESS':
      return isAboutShown(state, action) ? changeRecord(state, { IsRead: true }) : state
    default:
      return state
  }
}

function reduceEdits(state: TicketDetailState, action: AppAction): TicketDetailState {
  switch (action.type) {
    case 'PATROL_TICKET_ITEM_CHANGED': {
      const { mainItemsIndex, data } = action.data as PatrolItemChange
      return editMainItem(state, mainItemsIndex, () => data)
    }
    case 'TICKET_UPDATE_INSPECTION_CONTENT': {
      const { index, item } = action.data as InspectionItemChange
      const edited = editMainItem(state, index, () => item)
      return edited === state ? state : { ...edited, contentChanged: true }
    }
    case 'TICKET_INSPECTION_REMARK_CHANGED': {
      const change = action.data as RemarkChange
      const edited = editRemark(state, change, action.time as number)
      const isDone = edited !== state && change.type === 'submit'
      return isDone ? { ...edited, contentChanged: true } : edited
    }
    case 'PATROL_CLEAR_RECORD':
      return { ...state, recordIndex: null }
    case 'PATROL_TICKET_STATUS_CHANGED':
      return changeRecord(state, { Status: action.data as number })
    case 'TICKET_SUMMARY_CHANGE': {
      if (!state.data) return state
      const text = action.summary as string
      const change = action.isResult ? { ChiefOperatorConductResult: text } : { Summary: text }
      const typed = { ...state.typed, ...change }
      const summaryChanged = action.isResult ? state.summaryChanged : true
      return { ...changeRecord(state, change), typed, summaryChanged }
    }
    case 'TICKET_SIGN_CACHE_SAVE':
      return changeRecord(state, { [signatureField(action.signType)]: action.signImage })
    default:
      return state
  }
}

const reducer = lastAnswerOnly<TicketDetailState>(
  'TICKET_LOAD_BYID_REQUEST',
  (state = EMPTY, action) => {
    const loaded = reduceThreads(reduceLoads(state, action), action)
    const next = reduceEdits(reduceWrites(loaded, action), action)
    return next.data === loaded.data ? next : { ...next, takesAnswer: false }
  },
)

/** The work order that the detail, the inspection and the signing screens share. */
export const ticketDetailSlice: Slice<TicketDetailState> = {
  reducer,
  restateError(action, state = EMPTY) {
    const isWrite = WRITE_FAILURES.includes(action.type)
    if (!isWrite && action.type !== 'TICKET_LOAD_BYID_FAILURE') return action.error
    const message = failures.errorMessageOf(action)
    if (!isWrite || !message || isAboutShown(state, action)) return failures.restate(action)
    // The screen that would say it has closed, and the user believes that it went well.
    return message === errorCode(action) ? action.error : message
  },
  effect(action, state = EMPTY) {
    if (isReported(action) && isAboutShown(state, action))
      reportOutcome(action, reducer(state, action))
  },
}
