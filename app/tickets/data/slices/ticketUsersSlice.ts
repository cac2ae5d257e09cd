import { listOf, type AppAction } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer, lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import {
  getUsersFromAssets,
  getUsersFromCustomer,
  resetCreateTicket,
  updateUserSelectInfo,
  type UserSelectChange,
} from '@/app/tickets/data/actions/formActions'
import type { ExecutorEntry } from '@/app/tickets/data/formRecords'

/** A user whom the picker offers, with the tickets that this user has already. */
export type Candidate = ExecutorEntry & {
  readonly inProcessTicketCount?: number
  readonly notStartedTicketCount?: number
  readonly isSelect?: boolean
}

export type TicketUsersState = {
  /** One section of rows, or none when nobody can be offered; null before the first answer. */
  readonly data: readonly (readonly Candidate[])[] | null
  /** The section has no title. */
  readonly sectionData: readonly string[]
  readonly isFetching: boolean
  readonly selectUsers: readonly ExecutorEntry[]
  readonly asked?: Asked
}

const INITIAL: TicketUsersState = {
  data: null,
  sectionData: [],
  isFetching: false,
  selectUsers: [],
}

const isAmong = (users: readonly ExecutorEntry[]) => {
  const ids = new Set(users.map(({ userId }) => String(userId)))
  return ({ userId }: ExecutorEntry) => ids.has(String(userId))
}

/** Who of the chosen executors can still be chosen, after an answer with the candidates. */
export const stillOffered = (chosen: readonly ExecutorEntry[], action: AppAction) =>
  chosen.filter(isAmong(listOf<Candidate>(action)))

/** Chooses these users, and ticks their rows. */
function choose(state: TicketUsersState, selectUsers: readonly ExecutorEntry[]): TicketUsersState {
  const isChosen = isAmong(selectUsers)
  const tick = (row: Candidate) => {
    const isSelect = isChosen(row)
    return isSelect === row.isSelect ? row : { ...row, isSelect }
  }
  return { ...state, selectUsers, data: state.data && state.data.map(rows => rows.map(tick)) }
}

function change(state: TicketUsersState, { type, value }: UserSelectChange): TicketUsersState {
  switch (type) {
    case 'init':
      return choose(state, value)
    case 'select': {
      const others = state.selectUsers.filter(({ userId }) => !sameId(userId, value.userId))
      const isChosen = others.length < state.selectUsers.length
      return choose(state, isChosen ? others : [...others, value])
    }
    default:
      return state
  }
}

const reducer = reducerOf(INITIAL, on => [
  on(updateUserSelectInfo, (state, { data }) => change(state, data)),
  on(getUsersFromAssets.asked, state => ({ ...state, isFetching: true })),
  on(getUsersFromAssets.answered, (state, action) => {
    const rows = listOf<Candidate>(action)
    const answered = { ...state, isFetching: false, data: rows.length ? [rows] : [] }
    return choose(answered, stillOffered(state.selectUsers, action))
  }),
  on([getUsersFromAssets.failed, getUsersFromCustomer.failed], state => ({
    ...state,
    isFetching: false,
    data: [[]],
  })),
  on(resetCreateTicket, () => INITIAL),
])

/** The picker of a work order's executors. */
export const ticketUsersSlice: Slice<TicketUsersState> = {
  reducer: lastAnswerOnly(getUsersFromAssets, commonReducer(reducer, INITIAL)),
}
