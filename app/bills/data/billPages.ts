import { payloadOf, recordsIn } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import {
  firstPage,
  loadMonitions,
  monitionChangeTab,
  nextPage,
  type PageFilter,
} from './olderRequests'

type BillRow = { readonly id: Id; readonly code?: string }

type Tab = {
  /** Undefined until the first page has come. */
  readonly data?: readonly BillRow[]
  readonly pageCount: number
  readonly isFetching: boolean
  readonly filter: PageFilter
  /** The list's last request: a late answer must not show in a tab that was opened since. */
  readonly requestId?: unknown
}

/** Main tabs, each with two within it. */
type BillPages = {
  readonly tabIndex: number
  readonly subIndex: number
  readonly tabs: readonly (readonly Tab[])[]
}

const TAB: Tab = {
  pageCount: 0,
  isFetching: false,
  filter: { CurrentPage: 1, ItemsPerPage: 20 },
}
const INITIAL: BillPages = {
  tabIndex: 0,
  subIndex: 0,
  tabs: Array.from({ length: 4 }, () => [TAB, TAB]),
}

type Change = (tab: Tab) => Partial<Tab>

const withTabs = (state: BillPages, isMeant: (tab: Tab) => boolean, change: Change): BillPages => ({
  ...state,
  tabs: state.tabs.map(part => part.map(tab => (isMeant(tab) ? { ...tab, ...change(tab) } : tab))),
})
function withCurrent(state: BillPages, change: Change): BillPages {
  const { tabIndex, subIndex, tabs } = state
  const turned = (tab: Tab, place: number) =>
    place === subIndex ? { ...tab, ...change(tab) } : tab
  return {
    ...state,
    tabs: tabs.map((part, place) => (place === tabIndex ? part.map(turned) : part)),
  }
}

/** A page can come twice, out of memory and then fresh. */
function withPage(held: readonly BillRow[] = [], page: readonly BillRow[]): readonly BillRow[] {
  const others = held.filter(({ id }) => !page.some(row => sameId(row.id, id)))
  return [...others, ...page]
}

const turnTo =
  (page: (current: number) => number) =>
  (state: BillPages): BillPages =>
    withCurrent(state, ({ filter }) => ({
      filter: { ...filter, CurrentPage: page(filter.CurrentPage) },
    }))
const toFirst = turnTo(() => 1)

const reducer = reducerOf(INITIAL, on => [
  on(loadMonitions.asked, (state, { requestId }) =>
    withCurrent(state, () => ({ isFetching: true, requestId })),
  ),
  on(loadMonitions.answered, (state, action) => {
    const answer = payloadOf<{ Items?: readonly BillRow[] | null; PageCount?: number }>(action)
    const rows = recordsIn(answer, 'Items')
    const isAsked = ({ requestId }: Tab) => requestId === action.requestId
    return withTabs(state, isAsked, ({ data }) => ({
      data: action.body.CurrentPage === 1 ? rows : withPage(data, rows),
      pageCount: answer?.PageCount ?? 0,
      isFetching: false,
    }))
  }),
  on(loadMonitions.failed, (state, action) =>
    withTabs(
      state,
      ({ requestId }) => requestId === action.requestId,
      () => ({ isFetching: false }),
    ),
  ),
  on(monitionChangeTab, (state, { data: { tabIndex, isMain } }) =>
    toFirst({ ...state, [isMain ? 'tabIndex' : 'subIndex']: tabIndex }),
  ),
  on(firstPage, toFirst),
  on(
    nextPage,
    turnTo(current => current + 1),
  ),
  on({ type: 'CHANGE_PARTNER_SUCCESS' }, () => INITIAL),
])

export const billPagesSlice: Slice<BillPages> = { reducer: commonReducer(reducer, INITIAL) }
