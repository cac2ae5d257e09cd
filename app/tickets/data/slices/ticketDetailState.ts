import type { AppAction } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import type { Asked } from '@/app/core/common/slices'
import type { ServerTicket } from '@/app/tickets/data/ticketRecords'
import { ticketFailures } from './ticketFailures'

/** 1 under way, 2 done, 3 failed. */
type Posting = 1 | 2 | 3

/** What the user writes into the record itself. */
type TypedTexts = Pick<ServerTicket, 'Summary' | 'ChiefOperatorConductResult'>

export type TicketDetailState = {
  readonly isFetching: boolean
  /** The work order that the screens show. */
  readonly data: ServerTicket | null
  readonly ticketId: Id | null
  /** What it was asked for by: a link from outside has the id in hexadecimal. */
  readonly ticketFirstId: Id | null
  readonly logCount: number | null
  readonly msgCount: number | null
  /** Shown in place of the work order; "" when the alert says it. */
  readonly errorMessage: string | null
  /** The inspection holds edits that were not sent yet. */
  readonly contentChanged: boolean
  readonly summaryChanged?: boolean
  /** Texts that the service does not have yet: a record that comes meanwhile leaves them. */
  readonly typed?: TypedTexts
  /** The places of the inspection's main items that were edited since the last save. */
  readonly recordIndex?: readonly number[] | null
  /** Of a change of the work order, and of its inspection's items. */
  readonly isPosting: false | Posting
  readonly summaryPosting?: Posting
  readonly ticketSignPosting?: Posting
  /** 1 once the user has accepted, or refused, the work order. */
  readonly acceptPosting?: 0 | 1
  readonly rejectPosting?: 0 | 1
  /** Nothing has changed the work order here since it was asked for. */
  readonly takesAnswer?: boolean
  readonly asked?: Asked
}

export const EMPTY: TicketDetailState = {
  isFetching: false,
  data: null,
  ticketId: null,
  ticketFirstId: null,
  logCount: null,
  msgCount: null,
  errorMessage: null,
  contentChanged: false,
  isPosting: false,
}

export const failures = ticketFailures()

export function idIn(fields: unknown): Id | undefined {
  const { ticketId, TicketId, id, Id } = (fields ?? {}) as Readonly<Record<string, Id>>
  return ticketId ?? TicketId ?? id ?? Id
}

/** Each request names its work order in its own place; one that names none is about this one. */
export function isAboutShown(state: TicketDetailState, action: AppAction): boolean {
  const id = idIn(action) ?? idIn(action.body) ?? idIn(action.data)
  return id === undefined || sameId(id, state.ticketId)
}

export const changeRecord = (
  state: TicketDetailState,
  change: Partial<ServerTicket>,
): TicketDetailState => (state.data ? { ...state, data: { ...state.data, ...change } } : state)

/** Takes the record that the service answered. */
export function hold(state: TicketDetailState, ticket?: ServerTicket): TicketDetailState {
  // An answer without a record leaves the one that is shown.
  if (ticket?.Id === undefined) return { ...state, isFetching: false }
  const typed = sameId(ticket.Id, state.ticketId) ? state.typed : undefined
  return {
    ...state,
    data: { ...ticket, ...typed },
    typed,
    ticketId: ticket.Id,
    msgCount: ticket.Discusses?.length ?? 0,
    logCount: ticket.Logs?.length ?? 0,
    errorMessage: null,
    contentChanged: false,
    isFetching: false,
  }
}

export const fail = (state: TicketDetailState, action: AppAction): TicketDetailState => ({
  ...state,
  isFetching: false,
  errorMessage: failures.errorMessageOf(action),
})
