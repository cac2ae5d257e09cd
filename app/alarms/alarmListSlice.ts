import { isRecord } from '@/app/core/common/json'
import {
  errorCode,
  payloadOf,
  recordsIn,
  recordsOf,
  type AppAction,
} from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { reasonOf } from '@/app/core/common/reasonOf'
import { isUnreached } from '@/app/core/session/userFailures'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import {
  AlarmType,
  type AlarmCode,
  type AlarmKind,
  type AlarmListQuery,
  type AlarmRecord,
} from './alarmRecords'
import { loadAlarmCodes, loadAlarmCount, loadAlarmList, loadAllTickets } from './alarmRequests'
import { linkTickets, mergePage, PAGE_SIZE, type LinkedTicket } from './alarmPages'

export type AlarmPages = {
  readonly loading: boolean
  readonly failed: boolean
  /** Why, in the service's own words. */
  readonly reason?: string
  /** Null before the first answer. */
  readonly alarm: readonly AlarmRecord[] | null
  /** The last page that was answered. */
  readonly page: number
  /** The list's last request: an earlier one must not bring back what was left. */
  readonly asked?: unknown
  /** What the list shows, as it was asked for. */
  readonly question?: string
}

export type AlarmListState = {
  readonly ywCount: number
  readonly txCount: number
  /** The kinds of alarms whose count got no answer: zero would read as "no alarms". */
  readonly uncounted: readonly string[]
  /** Whose alarms were counted last. */
  readonly customerId?: Id
  /** The user has no right to that count. */
  readonly isCountRefused?: boolean
  readonly ywAlarm: AlarmPages
  readonly txAlarm: AlarmPages
  readonly alarmCodes: readonly AlarmCode[]
}

const NO_PAGES: AlarmPages = { loading: false, failed: false, alarm: null, page: 1 }
const EMPTY: AlarmListState = {
  ywCount: 0,
  txCount: 0,
  uncounted: [],
  ywAlarm: NO_PAGES,
  txAlarm: NO_PAGES,
  alarmCodes: [],
}

const keyOf = (kind: AlarmKind) => (kind === AlarmType.yw ? 'ywAlarm' : 'txAlarm')

function change(
  state: AlarmListState,
  kind: AlarmKind,
  edit: (pages: AlarmPages) => AlarmPages,
): AlarmListState {
  const key = keyOf(kind)
  return { ...state, [key]: edit(state[key]) }
}

/** All but which page it is. */
export const questionOf = ({ pageIndex: _, pageSize: __, ...question }: AlarmListQuery): string =>
  JSON.stringify(question)

const recordOf = <T>(action: AppAction) => {
  const payload = payloadOf(action)
  return (isRecord(payload) ? payload : {}) as Partial<T>
}
type Page = { readonly pageIndex: number | null; readonly list: readonly AlarmRecord[] | null }
type Tickets = { readonly list: readonly LinkedTicket[] | null }

const reducer = reducerOf(EMPTY, on => [
  on(loadAlarmCount.asked, (state, { body: { customerId } }) =>
    customerId === state.customerId ? state : { ...state, customerId, alarmCodes: [] },
  ),
  on(loadAlarmCount.answered, (state, { body: { alarmType, customerId }, response }) => {
    // A slow answer must not show under the customer chosen since.
    if (customerId !== state.customerId) return state
    const count = Number(response) || 0
    const uncounted = state.uncounted.filter(kind => kind !== alarmType)
    const counted = alarmType === '2' ? { ywCount: count } : { txCount: count }
    return { ...state, ...counted, uncounted, isCountRefused: false }
  }),
  on(loadAlarmCount.failed, (state, action) => {
    const { alarmType, customerId } = action.body
    if (customerId !== state.customerId) return state
    const others = state.uncounted.filter(kind => kind !== alarmType)
    return {
      ...state,
      uncounted: isUnreached(action) ? [...others, alarmType] : others,
      isCountRefused: errorCode(action) === '403',
    }
  }),

  on(loadAlarmList.asked, (state, { body, requestId }) =>
    change(state, body.businessType, pages => {
      const question = questionOf(body)
      // Active alarms must not stand among those that are over, nor one customer's under another.
      const alarm = question === pages.question ? pages.alarm : pages.alarm && []
      return { ...pages, loading: true, asked: requestId, question, alarm }
    }),
  ),
  on(loadAlarmList.answered, (state, action) => {
    const { businessType, businessStatus, pageSize } = action.body
    const answer = recordOf<Page>(action)
    const pageIndex = answer.pageIndex ?? action.body.pageIndex
    const rows = recordsIn(answer, 'list')
    return change(state, businessType, pages =>
      pages.asked === action.requestId
        ? {
            ...pages,
            loading: false,
            failed: false,
            // Several pages may come as one.
            page: (pageIndex * pageSize) / PAGE_SIZE,
            alarm: mergePage(pages.alarm ?? [], rows, pageIndex).map(alarm => ({
              ...alarm,
              businessStatus,
            })),
          }
        : pages,
    )
  }),
  on(loadAlarmList.failed, (state, { body, requestId, error }) =>
    change(state, body.businessType, pages =>
      pages.asked === requestId
        ? { ...pages, loading: false, failed: true, reason: reasonOf(error) }
        : pages,
    ),
  ),
  on(loadAllTickets.answered, (state, action) => {
    const tickets = recordsIn(recordOf<Tickets>(action), 'list')
    return change(state, action.body.alarmType, pages => ({
      ...pages,
      alarm: pages.alarm && linkTickets(pages.alarm, tickets, action.body.owners),
    }))
  }),
  // Without this mark, an alarm whose ticket did not load would look like one without a ticket.
  on(loadAllTickets.failed, (state, { body, error }) =>
    change(state, body.alarmType, pages => ({ ...pages, failed: true, reason: reasonOf(error) })),
  ),
  on(loadAlarmCodes.answered, (state, action) => ({
    ...state,
    // A code without a text can't be offered.
    alarmCodes: recordsOf<AlarmCode>(payloadOf(action)).filter(({ type }) => type),
  })),
])

/** The alarm tab's lists; the main frame shows their counts on the tab. */
export const alarmListSlice: Slice<AlarmListState> = { reducer: commonReducer(reducer, EMPTY) }

type Root = { readonly alarmList: AlarmListState }
export const selectAlarmList = (root: Root) => root.alarmList
export const selectAlarms = (kind: AlarmKind) => (root: Root) => root.alarmList[keyOf(kind)]
