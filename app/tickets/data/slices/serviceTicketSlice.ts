import { listOf, payloadOf, type AppAction } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import type { IgnoreChange, ServiceTicket } from '@/app/tickets/data/actions/payloads'
import { ticketFailures } from './ticketFailures'

/** A check that the ticket failed before its submission. */
export type FailedCheck = { readonly Key: string; readonly Value: string }

export type ServiceTicketState = {
  readonly isFetching: boolean
  readonly data: ServiceTicket | null
  /** Shown in place of the ticket; "" when the alert says it. */
  readonly errorMessage?: string | null
  readonly isUpdating?: boolean
  readonly isPosting?: boolean
  /** 1 while the checks run, 0 when they have run, 2 when they could not. */
  readonly validatePosting?: 0 | 1 | 2
  /** Empty when the ticket may be submitted. */
  readonly validateResult?: readonly FailedCheck[]
  readonly asked?: Asked
}

const failures = ticketFailures({
  '050001256003': { screen: '抱歉，您查看的工单已被删除' },
  '050001256011': { screen: '抱歉，当前状态不支持此操作' },
  '050001256022': { screen: '抱歉，您没有功能权限' },
})

/** The failures that show in the ticket's place, and what each of them ends. */
const ENDED_BY = new Map<string, Partial<ServiceTicketState>>([
  ['SERVICE_TICKET_LOAD_BYID_FAILURE', {}],
  ['SERVICE_TICKET_UPDATE_CONTENT_BYID_FAILURE', { isUpdating: false }],
  ['SERVICE_TICKET_EXECUTING_FAILURE', { isPosting: false }],
  ['SERVICE_TICKET_SUBMIT_FAILURE', { isPosting: false }],
])

const show = (state: ServiceTicketState, data: ServiceTicket | null = null) => ({
  ...state,
  data,
  isFetching: false,
  errorMessage: null,
})

/** What the service made of the ticket; by now the user may be looking at another one. */
function changedTicket(state: ServiceTicketState, action: AppAction): ServiceTicket | null {
  const ticket = payloadOf<ServiceTicket | null>(action)
  return ticket && sameId(ticket.Id, state.data?.Id) ? ticket : state.data
}

function withIgnored(
  ticket: ServiceTicket | null,
  changes: readonly IgnoreChange[],
): ServiceTicket | null {
  if (!ticket) return null
  const Content = { ...ticket.Content }
  for (const { key, isIgnore } of changes) {
    const task = Content[key]
    if (task) Content[key] = { ...task, IsIgnored: isIgnore }
  }
  return { ...ticket, Content }
}

function reducer(
  state: ServiceTicketState = { isFetching: false, data: null },
  action: AppAction,
): ServiceTicketState {
  const ended = ENDED_BY.get(action.type)
  if (ended) {
    const errorMessage = failures.errorMessageOf(action)
    return { ...state, ...ended, isFetching: false, errorMessage }
  }
  switch (action.type) {
    case 'SERVICE_TICKET_LOAD_BYID_REQUEST':
      return { ...state, isFetching: true, errorMessage: null, data: null }
    case 'SERVICE_TICKET_LOAD_BYID_SUCCESS':
      return show(state, payloadOf<ServiceTicket>(action))
    case 'SERVICE_TICKET_CACHE_LOAD':
      return show(state, action.data as ServiceTicket)
    case 'SERVICE_CHANGE_IGNORE':
      return { ...state, data: withIgnored(state.data, action.data as readonly IgnoreChange[]) }
    case 'SERVICE_TICKET_UPDATE_CONTENT_BYID_REQUEST':
      return { ...state, isUpdating: true }
    case 'SERVICE_TICKET_UPDATE_CONTENT_BYID_SUCCESS':
      return { ...state, isUpdating: false, data: changedTicket(state, action) }
    case 'SERVICE_TICKET_EXECUTING_REQUEST':
    case 'SERVICE_TICKET_SUBMIT_REQUEST':
      return { ...state, isPosting: true }
    case 'SERVICE_TICKET_EXECUTING_SUCCESS':
    case 'SERVICE_TICKET_SUBMIT_SUCCESS':
      return { ...state, isPosting: false, data: changedTicket(state, action) }
    case 'SERVICE_TICKET_VALIDATE_REQUEST':
      return { ...state, validatePosting: 1 }
    case 'SERVICE_TICKET_VALIDATE_SUCCESS':
      return { ...state, validatePosting: 0, validateResult: listOf<FailedCheck>(action) }
    case 'SERVICE_TICKET_VALIDATE_FAILURE':
      return { ...state, validatePosting: 2 }
    default:
      return state
  }
}

/** The logbook ticket on the screen, and how the requests about it stand. */
export const serviceTicketSlice: Slice<ServiceTicketState> = {
  reducer: lastAnswerOnly(
    'SERVICE_TICKET_LOAD_BYID_REQUEST',
    reducer,
    'SERVICE_TICKET_CACHE_LOAD',
  ),
  restateError: action =>
    ENDED_BY.has(action.type) ? failures.restate(action) : action.error,
}
