import { listOf, payloadOf, type AppAction } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind, type Kind } from '@/app/core/common/requests'
import { lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import { alertOf } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import {
  changeServiceTaskIgnore,
  serviceTicketExecute,
  serviceTicketLoadById,
  serviceTicketLoadCacheById,
  serviceTicketSubmit,
  serviceTicketUpdateContentById,
  serviceTicketValidate,
  type IgnoreChange,
} from '@/app/tickets/data/actions/serviceTicketActions'
import type { ServiceTicket } from '@/app/offline/records/logbookRecords'
import { LOGBOOK_FAILURES, ticketFailures } from '@/app/offline/ticketFailures'

/** A check that the ticket failed before its submission. */
export type FailedCheck = { readonly Key: string; readonly Value: string }

export type ServiceTicketState = {
  readonly isFetching: boolean
  readonly data: ServiceTicket | null
  /** Why the ticket did not load; "" when the alert says it. */
  readonly errorMessage?: string | null
  readonly isUpdating?: boolean
  readonly isPosting?: boolean
  /** 1 while the checks run, 0 when they have run, 2 when they could not. */
  readonly validatePosting?: 0 | 1 | 2
  /** Empty when the ticket may be submitted. */
  readonly validateResult?: readonly FailedCheck[]
  readonly asked?: Asked
}

const failures = ticketFailures(LOGBOOK_FAILURES)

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

const STATUS_CHANGES = [serviceTicketExecute, serviceTicketSubmit]
const CHANGES = [...STATUS_CHANGES, serviceTicketUpdateContentById]
/** What was entered stays on the screen when one of these fails, and the alert says why. */
const FAILED_STEPS = [...CHANGES, serviceTicketValidate].map(({ failed }): Kind => failed)

const reducer = reducerOf<ServiceTicketState>({ isFetching: false, data: null }, (on, follow) => [
  on(serviceTicketLoadById.asked, (state, { ticketId }) => ({
    ...state,
    isFetching: true,
    errorMessage: null,
    // While it loads again, the ticket stays on the screen.
    data: sameId(ticketId, state.data?.Id) ? state.data : null,
  })),
  on(serviceTicketLoadById.answered, (state, action) => show(state, payloadOf(action))),
  on(serviceTicketLoadCacheById, (state, { data }) => show(state, data)),
  on(serviceTicketLoadById.failed, (state, action) => ({
    ...state,
    isFetching: false,
    errorMessage: failures.errorMessageOf(action),
  })),

  ...STATUS_CHANGES.map(request => follow(request, 'isPosting', [true, false, false])),
  follow(serviceTicketUpdateContentById, 'isUpdating', [true, false, false]),
  on(
    CHANGES.map(({ answered }): Kind => answered),
    (state, action) => ({ ...state, data: changedTicket(state, action) }),
  ),
  on(changeServiceTaskIgnore, (state, { data }) => ({
    ...state,
    data: withIgnored(state.data, data),
  })),

  follow(serviceTicketValidate, 'validatePosting', [1, 0, 2]),
  on(serviceTicketValidate.answered, (state, action) => ({
    ...state,
    validateResult: listOf<FailedCheck>(action),
  })),
])

/** The logbook ticket on the screen, and how the requests about it stand. */
export const serviceTicketSlice: Slice<ServiceTicketState> = {
  reducer: lastAnswerOnly(serviceTicketLoadById, reducer, serviceTicketLoadCacheById),
  restateError(action) {
    if (isKind(action, serviceTicketLoadById.failed)) return failures.restate(action)
    if (!isKind(action, ...FAILED_STEPS)) return action.error
    // Without a word, the user would believe that it went well.
    return alertOf({ ...action, error: failures.alertOf(action) }) ?? localStr('lang_unknown_error')
  },
}
