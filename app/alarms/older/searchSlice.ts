import { payloadOf, recordsIn } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import { mergeById } from '@/app/alarms/mergeById'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import type { OlderAlarm } from './olderAlarm'
import { alarmChangeTab, clearFilterResult, loadAlarm } from './olderRequests'

type Found = OlderAlarm & { readonly Id: Id }
type Section = { readonly title: string; readonly data: readonly Found[] }
type Page = { readonly Items?: readonly Found[] | null; readonly PageCount?: number }

export type AlarmSearch = {
  /** The tab of the list that is open. */
  readonly currentIndex: number
  readonly isFetching: boolean
  readonly pageCount: number
  /** Null before the first answer. */
  readonly alarms: readonly Found[] | null
  /** The active alarms, then those that are over. */
  readonly sections: readonly Section[]
  /** Whether the last search that took in the active alarms of all times has found any alarm. */
  readonly isContrainUnresolvedAlarm: boolean
}
const START: AlarmSearch = {
  currentIndex: 0,
  isFetching: false,
  pageCount: 0,
  alarms: null,
  sections: [],
  isContrainUnresolvedAlarm: false,
}

const sectionsOf = (alarms: readonly Found[]): readonly Section[] =>
  [
    { title: '未解除', data: alarms.filter(({ SecureTime }) => !SecureTime) },
    { title: '已解除', data: alarms.filter(({ SecureTime }) => SecureTime) },
  ].filter(({ data }) => data.length > 0)

const reducer = reducerOf(START, on => [
  on(loadAlarm.asked, state => ({ ...state, isFetching: true })),
  on(loadAlarm.answered, (state, action) => {
    const page = payloadOf<Page>(action)
    const { CurrentPage, IsSecure, StartTime, EndTime } = action.body
    const isFirst = CurrentPage === 1
    const held = isFirst ? [] : (state.alarms ?? [])
    const alarms = mergeById(held, recordsIn(page, 'Items'), ({ Id }) => Id)
    const isWide = isFirst && !IsSecure && !StartTime && !EndTime
    return {
      ...state,
      isFetching: false,
      pageCount: page?.PageCount ?? 0,
      alarms,
      sections: sectionsOf(alarms),
      isContrainUnresolvedAlarm: isWide ? alarms.length > 0 : state.isContrainUnresolvedAlarm,
    }
  }),
  on(loadAlarm.failed, state => ({ ...state, isFetching: false })),
  on(alarmChangeTab, (state, { index }) => ({ ...state, currentIndex: index })),
  on(clearFilterResult, state => ({ ...state, alarms: null, sections: [] })),
  on({ type: 'CHANGE_PARTNER_SUCCESS' }, () => START),
])

const failures = failureTable({ [NO_RIGHT.code]: { alert: NO_RIGHT.text } })

/** The pages of a search for older alarms. */
export const searchSlice: Slice<AlarmSearch> = {
  reducer: commonReducer(reducer, START),
  restateError: action =>
    isKind(action, loadAlarm.failed) ? failures.restate(action) : action.error,
}
