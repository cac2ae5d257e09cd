import { payloadOf, type AppAction } from '@/app/core/common/actions'
import type { Follow, On } from '@/app/core/common/reducerOf'
import type { Kind } from '@/app/core/common/requests'
import { createTicket } from '@/app/tickets/data/actions/formActions'
import {
  acceptTicket,
  execute,
  finish,
  NO_TICKET,
  rejectTicket,
  setSummary,
  signatureImage,
  submitPatrolTicketItems,
  submitTicket,
  ticketReject,
} from '@/app/tickets/data/actions/workOrderActions'
import type { ServerTicket } from '@/app/tickets/data/ticketRecords'
import {
  changeRecord,
  fail,
  hold,
  idIn,
  isAboutShown,
  type TicketDetailState,
} from './ticketDetailState'

export const WRITE_FAILURES = [execute, finish, submitTicket, rejectTicket, acceptTicket].map(
  ({ failed }): Kind => failed,
)

/** Type 1 is the chief operator's signature. */
export const signatureField = (type: 0 | 1) =>
  type === 1 ? 'ChiefOperatorSignFilePath' : 'SignFilePath'

/** The record with what was answered: some answers say no more than that it went well. */
const answered = (state: TicketDetailState, action: AppAction): Partial<ServerTicket> => ({
  ...state.data,
  ...payloadOf<Partial<ServerTicket>>(action),
})

/** The work order is done with, and its screen closes. */
function leave(state: TicketDetailState, change: Partial<ServerTicket>): TicketDetailState {
  const left = changeRecord(state, { ...change, isFinishing: true })
  return { ...left, isFetching: false, contentChanged: false }
}

const startFetching = (state: TicketDetailState) => ({ ...state, isFetching: true })

/** The requests that change a work order. */
export function writeClauses(given: On<TicketDetailState>, follow: Follow<TicketDetailState>) {
  // Whoever has opened another work order since must not see that one change or close.
  const on: typeof given = (kinds, reduce) =>
    given(kinds, (state, action) => (isAboutShown(state, action) ? reduce(state, action) : state))
  const followShown: typeof follow = (...parameters) => {
    const { kinds, reduce } = follow(...parameters)
    return on(kinds, reduce)
  }
  const signing = follow(signatureImage, 'ticketSignPosting', [1, 2, 3])

  return [
    on([execute.asked, submitTicket.asked, finish.asked], startFetching),
    on(acceptTicket.answered, state => ({ ...state, acceptPosting: 1 })),
    on(rejectTicket.answered, state => ({ ...state, rejectPosting: 1 })),
    followShown(createTicket, 'isPosting', [1, 2, 3]),
    followShown(submitPatrolTicketItems, 'isPosting', [1, 2, 3]),
    followShown(setSummary, 'summaryPosting', [1, 2, 3]),
    // The signing page waits for it also where it was opened without a work order.
    given(signing.kinds, (state, action) => {
      const isAwaited = isAboutShown(state, action) || idIn(action.body) === NO_TICKET
      return isAwaited ? signing.reduce(state, action) : state
    }),

    on(
      [execute.answered, ticketReject.answered, submitPatrolTicketItems.answered],
      (state, action) => hold(state, payloadOf(action)),
    ),
    on(finish.answered, (state, action) => {
      const { Status, ActualEndTime } = answered(state, action)
      return leave(state, { Status, ActualEndTime })
    }),
    on(submitTicket.answered, (state, action) => {
      const { Status, ActualStartTime, ActualEndTime } = answered(state, action)
      return leave(state, { Status, ActualStartTime, ActualEndTime })
    }),
    on(setSummary.answered, (state, { body: { content } }) => {
      const { Summary, ...typed } = state.typed ?? {}
      // The user may have gone on writing while it was under way.
      const isSent = Summary === undefined || Summary === content
      return isSent ? { ...state, typed, summaryChanged: false } : state
    }),
    on(signatureImage.answered, (state, action) => {
      const field = signatureField(action.body.signatureType)
      return changeRecord(state, { [field]: answered(state, action)[field] })
    }),
    on(WRITE_FAILURES, fail),
  ]
}
