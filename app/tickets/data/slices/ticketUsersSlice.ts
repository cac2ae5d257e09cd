import { listOf, type AppAction } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import {
  chooseExecutors,
  getUsersFromAssets,
  getUsersFromCustomer,
  loadExecutors,
  resetCreateTicket,
  tickExecutor,
} from '@/app/tickets/data/actions/formActions'
import type { ExecutorEntry } from '@/app/tickets/data/formRecords'

/** A user whom the picker offers, with the tickets that this user has already. */
export type Candidate = ExecutorEntry & {
  readonly inProcessTicketCount?: number
  readonly notStartedTicketCount?: number
}

export type TicketUsersState = {
  /** Who may work on the assets; absent until the service has said so. */
  readonly allowed?: readonly ExecutorEntry[]
  readonly candidates: readonly Candidate[]
  readonly chosen: readonly ExecutorEntry[]
  readonly asked?: Asked
}

const INITIAL: TicketUsersState = { candidates: [], chosen: [] }

/** Who of the chosen executors can still be chosen, after an answer with the candidates. */
export function stillOffered(chosen: readonly ExecutorEntry[], action: AppAction) {
  const offered = new Set(listOf<Candidate>(action).map(({ userId }) => String(userId)))
  return chosen.filter(({ userId }) => offered.has(String(userId)))
}

const reducer = reducerOf(INITIAL, on => [
  on(chooseExecutors, (_, { data: chosen }) => ({ ...INITIAL, chosen })),
  on(tickExecutor, (state, { data }) => {
    const others = state.chosen.filter(({ userId }) => !sameId(userId, data.userId))
    const isChosen = others.length < state.chosen.length
    return { ...state, chosen: isChosen ? others : [...others, data] }
  }),
  on(loadExecutors.answered, (state, action) => ({ ...state, allowed: listOf(action) })),
  on(getUsersFromAssets.answered, (state, action) => ({
    ...state,
    candidates: listOf(action),
    chosen: stillOffered(state.chosen, action),
  })),
  on(getUsersFromCustomer.failed, state => ({ ...state, candidates: [] })),
  on(resetCreateTicket, () => INITIAL),
])

/** The picker of a work order's executors. It goes with the form, and not with the session. */
export const ticketUsersSlice: Slice<TicketUsersState> = {
  reducer: lastAnswerOnly([loadExecutors, getUsersFromAssets], reducer),
}
