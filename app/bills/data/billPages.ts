import { listIn, payloadOf } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { event, loads } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'

// The bills page by page: command bills, operation bills, work bills.

const PATHS = ['ticket/list/commandticket', 'ticket/list/operationticket', 'work/list'] as const
type TabIndex = 0 | 1 | 2

type Filter = { readonly CurrentPage: number; readonly ItemsPerPage: number }

export const loadMonitions = loads('MONITION_LOAD', (body: Filter, tabIndex: TabIndex) => ({
  url: `/ticketapi/v1/${PATHS[tabIndex]}`,
  body,
  tabIndex,
}))

export const monitionChangeTab = event<TabIndex>('MONITION_CHANGE_TAB')
export const firstPage = event('MONITION_FIRSTPAGE')
export const nextPage = event('MONITION_NEXT_PAGE')

type BillRow = { readonly id: Id; readonly code?: string }

type Tab = {
  /** Undefined until the first page has come. */
  readonly data?: readonly BillRow[]
  readonly pageCount: number
  readonly isFetching: boolean
  readonly filter: Filter
}

type BillPages = { readonly tabIndex: TabIndex; readonly tabs: readonly Tab[] }

const FIRST: Filter = { CurrentPage: 1, ItemsPerPage: 20 }
const TAB: Tab = { pageCount: 0, isFetching: false, filter: FIRST }
const INITIAL: BillPages = { tabIndex: 0, tabs: PATHS.map(() => TAB) }

function withTab(state: BillPages, index: number, change: (tab: Tab) => Partial<Tab>): BillPages {
  const tabs = state.tabs.map((tab, place) => (place === index ? { ...tab, ...change(tab) } : tab))
  return { ...state, tabs }
}

/** A page can come twice, out of memory and then fresh. */
function withPage(held: readonly BillRow[] = [], page: readonly BillRow[]): readonly BillRow[] {
  const others = held.filter(({ id }) => !page.some(row => sameId(row.id, id)))
  return [...others, ...page]
}

const turnTo =
  (page: (current: number) => number) =>
  (state: BillPages): BillPages =>
    withTab(state, state.tabIndex, ({ filter }) => ({
      filter: { ...filter, CurrentPage: page(filter.CurrentPage) },
    }))
const toFirst = turnTo(() => 1)

const reducer = reducerOf(INITIAL, on => [
  on(loadMonitions.asked, (state, { tabIndex }) =>
    withTab(state, tabIndex, () => ({ isFetching: true })),
  ),
  on(loadMonitions.answered, (state, action) => {
    const answer = payloadOf<{ Items?: readonly BillRow[] | null; PageCount?: number }>(action)
    const rows = listIn(answer, 'Items') as readonly BillRow[]
    return withTab(state, action.tabIndex, ({ data }) => ({
      data: action.body.CurrentPage === 1 ? rows : withPage(data, rows),
      pageCount: answer?.PageCount ?? 0,
      isFetching: false,
    }))
  }),
  on(loadMonitions.failed, (state, { tabIndex }) =>
    withTab(state, tabIndex, () => ({ isFetching: false })),
  ),
  on(monitionChangeTab, (state, { data: tabIndex }) => toFirst({ ...state, tabIndex })),
  on(firstPage, toFirst),
  on(
    nextPage,
    turnTo(current => current + 1),
  ),
  on({ type: 'CHANGE_PARTNER_SUCCESS' }, () => INITIAL),
])

export const billPagesSlice: Slice<BillPages> = { reducer: commonReducer(reducer, INITIAL) }
