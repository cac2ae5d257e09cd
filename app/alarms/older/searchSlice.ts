import { payloadOf } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import { mergeById } from '@/app/alarms/mergeById'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import type { OlderAlarm } from './olderAlarm'
import { loadAlarm } from './olderRequests'

type Found = OlderAlarm & { readonly Id: Id }
type Section = { readonly title: string; readonly data: readonly Found[] }
type Page = { readonly Items?: readonly Found[] | null; readonly PageCount?: number }

export type AlarmSearch = {
  readonly isFetching: boolean
  readonly pageCount: number
  /** Null before the first answer. */
  readonly alarms: readonly Found[] | null
  /** The active alarms, then those that are over. */
  readonly sections: readonly Section[]
}
const START: AlarmSearch = { isFetching: false, pageCount: 0, alarms: null, sections: [] }

const sectionsOf = (alarms: readonly Found[]): readonly Section[] =>
  [
    { title: '未解除', data: alarms.filter(({ SecureTime }) => !SecureTime) },
    { title: '已解除', data: alarms.filter(({ SecureTime }) => SecureTime) },
  ].filter(({ data }) => data.length > 0)

const reducer = reducerOf(START, on => [
  on(loadAlarm.asked, state => ({ ...state, isFetching: true })),
  on(loadAlarm.answered, (state, action) => {
    const { Items, PageCount = 0 } = payloadOf<Page | null>(action) ?? {}
    const held = action.body.CurrentPage === 1 ? [] : (state.alarms ?? [])
    const alarms = mergeById(held, Items ?? [], ({ Id }) => Id)
    return { isFetching: false, pageCount: PageCount, alarms, sections: sectionsOf(alarms) }
  }),
  on(loadAlarm.failed, state => ({ ...state, isFetching: false })),
  on({ type: 'CHANGE_PARTNER_SUCCESS' }, () => START),
])

const failures = failureTable({ [NO_RIGHT.code]: { alert: NO_RIGHT.text } })

/** The pages of a search for older alarms. */
export const searchSlice: Slice<AlarmSearch> = {
  reducer: commonReducer(reducer, START),
  restateError: action =>
    isKind(action, loadAlarm.failed) ? failures.restate(action) : action.error,
}
