import { payloadOf, type AppAction } from '@/app/core/common/actions'
import type { SignatureBody } from '@/app/tickets/data/actions/payloads'
import type { ServerTicket } from '@/app/tickets/data/ticketRecords'
import { changeRecord, fail, hold, isAboutShown, type TicketDetailState } from './ticketDetailState'

export const WRITE_FAILURES = [
  'TICKET_EXECUTE_FAILURE',
  'TICKET_FINISH_FAILURE',
  'TICKET_SUBMIT_FAILURE',
  'TICKET_DELETE_FAILURE',
  'TICKET_REJECT_FAILURE',
  'TICKET_ACCEPT_FAILURE',
]

/** How far the requests are. */
const POSTINGS: Readonly<Record<string, Partial<TicketDetailState>>> = {
  TICKET_EXECUTE_REQUEST: { isFetching: true },
  TICKET_SUBMIT_REQUEST: { isFetching: true },
  TICKET_FINISH_REQUEST: { isFetching: true },
  TICKET_ACCEPT_SUCCESS: { acceptPosting: 1 },
  TICKET_REJECT_SUCCESS: { rejectPosting: 1 },
  TICKET_CREATE_REQUEST: { isPosting: 1 },
  TICKET_CREATE_SUCCESS: { isPosting: 2 },
  TICKET_CREATE_FAILURE: { isPosting: 3 },
  SUBMIT_PATROL_TICKET_ITEM_REQUEST: { isPosting: 1 },
  SUBMIT_PATROL_TICKET_ITEM_SUCCESS: { isPosting: 2 },
  SUBMIT_PATROL_TICKET_ITEM_FAILURE: { isPosting: 3 },
  TICKET_SUMMARY_REQUEST: { summaryPosting: 1 },
  TICKET_SUMMARY_SUCCESS: { summaryPosting: 2 },
  TICKET_SUMMARY_FAILURE: { summaryPosting: 3 },
  TICKET_SIGN_SAVE_REQUEST: { ticketSignPosting: 1 },
  TICKET_SIGN_SAVE_SUCCESS: { ticketSignPosting: 2 },
  TICKET_SIGN_SAVE_FAILURE: { ticketSignPosting: 3 },
}

/** Type 1 is the chief operator's signature. */
export const signatureField = (type: unknown) =>
  type === 1 ? 'ChiefOperatorSignFilePath' : 'SignFilePath'

/** The work order is done with, and its screen closes. */
function leave(state: TicketDetailState, change: Partial<ServerTicket>): TicketDetailState {
  const left = changeRecord(state, { ...change, isFinishing: true })
  return { ...left, isFetching: false, contentChanged: false }
}

/** The requests that change a work order. */
export function reduceWrites(given: TicketDetailState, action: AppAction): TicketDetailState {
  // Whoever has opened another work order since must not see that one change or close.
  if (!isAboutShown(given, action)) return given
  const posting = POSTINGS[action.type]
  const state = posting ? { ...given, ...posting } : given
  /** The record with what was answered: some answers say no more than that it went well. */
  const answered = () => ({ ...state.data, ...payloadOf<Partial<ServerTicket>>(action) })

  switch (action.type) {
    case 'TICKET_EXECUTE_SUCCESS':
    case 'TICKET_REJECT_NO_SUCCESS':
    case 'SUBMIT_PATROL_TICKET_ITEM_SUCCESS':
      return hold(state, payloadOf(action))
    case 'TICKET_FINISH_SUCCESS': {
      const { Status, ActualEndTime } = answered()
      return leave(state, { Status, ActualEndTime })
    }
    case 'TICKET_SUBMIT_SUCCESS': {
      const { Status, ActualStartTime, ActualEndTime } = answered()
      return leave(state, { Status, ActualStartTime, ActualEndTime })
    }
    case 'TICKET_SUMMARY_SUCCESS': {
      const { Summary, ...typed } = state.typed ?? {}
      const { content } = action.body as { readonly content: string }
      // The user may have gone on writing while it was under way.
      const isSent = Summary === undefined || Summary === content
      return isSent ? { ...state, typed, summaryChanged: false } : state
    }
    case 'TICKET_SIGN_SAVE_SUCCESS': {
      const field = signatureField((action.body as SignatureBody).signatureType)
      return changeRecord(state, { [field]: answered()[field] })
    }
    default:
      return WRITE_FAILURES.includes(action.type) ? fail(state, action) : state
  }
}
