import { mergeById } from '@/app/alarms/mergeById'
import { openedAlarm } from '@/app/alarms/older/openedAlarmSlice'
import { errorCode, payloadOf, type AppAction } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { combineSlices, commonReducer, type Slice } from '@/app/core/common/slices'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import { firstPage, loadNotices, markNoticeRead, nextPage } from './noticeRequests'

export type Notice = { readonly id: Id; readonly unread?: boolean }
type Page = { readonly Items?: readonly Notice[] | null; readonly PageCount?: number }

export type NoticeList = {
  readonly isFetching: boolean
  readonly pageCount: number
  /** Null before the first answer. */
  readonly data: readonly Notice[] | null
  /** How many of them are unread. */
  readonly count?: number
}
const START: NoticeList = { isFetching: false, pageCount: 0, data: null }

const holding = (data: readonly Notice[]) => ({
  data,
  count: data.filter(({ unread }) => unread).length,
})

const listReducer = reducerOf(START, on => [
  on(loadNotices.asked, state => ({ ...state, isFetching: true })),
  on(loadNotices.answered, (state, action) => {
    const { Items, PageCount = 0 } = payloadOf<Page | null>(action) ?? {}
    const held = action.body.pageIndex === 1 ? [] : (state.data ?? [])
    const data = mergeById(held, Items ?? [], ({ id }) => id)
    return { isFetching: false, pageCount: PageCount, ...holding(data) }
  }),
  on(loadNotices.failed, (state, action) => ({
    ...state,
    isFetching: false,
    ...(errorCode(action) === NO_RIGHT.code && holding([])),
  })),
  on(markNoticeRead.answered, (state, { body }) => {
    const read = (notice: Notice) =>
      sameId(notice.id, body.id) ? { ...notice, unread: false } : notice
    return state.data ? { ...state, ...holding(state.data.map(read)) } : state
  }),
  on({ type: 'CHANGE_PARTNER_SUCCESS' }, () => START),
])

/** The service says itself what is wrong, save for a missing right. */
function restateError(action: AppAction): unknown {
  const code = errorCode(action)
  if (!isKind(action, loadNotices.failed) || !code || code === '-1') return action.error
  if (code === NO_RIGHT.code) return NO_RIGHT.text
  return (action.error as { readonly Message?: string }).Message || action.error
}

const noticeList: Slice<NoticeList> = {
  reducer: commonReducer(listReducer, START),
  restateError,
}

const PAGE = { pageIndex: 1, pageSize: 20 }
const pageReducer = reducerOf(PAGE, on => [
  on(firstPage, state => ({ ...state, pageIndex: 1 })),
  on(nextPage, state => ({ ...state, pageIndex: state.pageIndex + 1 })),
])

/** The user's notices, and the alarm that one of them has opened. */
export const selectNotices = joinStore(
  'notify',
  combineSlices({
    notifyList: noticeList,
    notifyFilter: { reducer: commonReducer(pageReducer, PAGE) },
    notify: openedAlarm.slice,
  }),
)
