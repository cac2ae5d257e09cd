import dayjs from 'dayjs'
import { listOf, payloadOf, type AppAction } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import { reducerOf, type On } from '@/app/core/common/reducerOf'
import { isKind, type Kind } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import {
  filterChanged,
  filterClosed,
  filterReadyToSearch,
  folderTicketFilter,
  loadTicketBuildings,
  loadTicketFilterResult,
  nextFilterPage,
  resetFilterData,
  resetTicketFilterResult,
  setTicketFilterType,
} from '@/app/tickets/data/actions/filterActions'
import { serviceTicketFilterLoad } from '@/app/tickets/data/actions/serviceTicketActions'
import type { ServerTicket } from '@/app/tickets/data/ticketRecords'
import { groupByLetter, type LetterGroup } from '@/app/ui/format/letterGroups'
import { NO_RIGHT } from './ticketFailures'
import {
  editFilter,
  emptyForm,
  paramsOf,
  type FilterForm,
  type FilterParams,
} from './ticketFilterForm'
import { isOutdated, NO_PAGES, takePage, type TicketPages } from './ticketPages'
import {
  foldSection,
  groupByStatus,
  sectionsOf,
  serviceSections,
  WORK_ORDER_SECTIONS,
  type TicketSections,
} from './ticketSections'

type Building = { readonly Id: Id; readonly Name: string }

export type TicketFilterState = TicketPages &
  TicketSections & {
    /** The list of buildings is loading. */
    readonly isFetching: boolean
    /** A page of results is loading. */
    readonly isFilterFetching: boolean
    readonly buildingsData: readonly LetterGroup<Building>[]
    readonly selectDatas: FilterForm
    /** What the last applied filter asks for. */
    readonly reqParams: FilterParams | null
    readonly pageCount: number
    readonly filter: { readonly CurrentPage: number; readonly ItemsPerPage: number }
    /** Logbook tickets are filtered, and not work orders. */
    readonly isService: boolean
  }

const FIRST_PAGE = { CurrentPage: 1, ItemsPerPage: 20 }

const INITIAL: TicketFilterState = {
  ...NO_PAGES,
  isFetching: true,
  isFilterFetching: false,
  buildingsData: [],
  selectDatas: emptyForm(dayjs()),
  reqParams: null,
  sectionData: [],
  realDatas: [],
  allDatas: null,
  pageCount: 0,
  filter: FIRST_PAGE,
  isService: false,
}

const SERVICE_SECTIONS = serviceSections('关闭')

type PageAnswer = {
  readonly Items?: readonly ServerTicket[] | null
  readonly PageCount?: number
  readonly TotalPages?: number
}

function takeResults(state: TicketFilterState, action: AppAction): TicketFilterState {
  const { isService } = state
  const answer = payloadOf<PageAnswer | null>(action) ?? {}
  const rows = (answer.Items ?? []).map(ticket => ({ ...ticket, isFutureTask: false }))
  const paged = takePage(state, action, rows)
  const groups = groupByStatus(paged.data ?? [], isService ? SERVICE_SECTIONS : WORK_ORDER_SECTIONS)
  return {
    ...state,
    ...paged,
    ...sectionsOf(groups, state.sectionData),
    pageCount: (isService ? answer.TotalPages : answer.PageCount) ?? 0,
    isFilterFetching: false,
  }
}

const resultClauses = (on: On<TicketFilterState>) => [
  on([loadTicketFilterResult.asked, serviceTicketFilterLoad.asked], state => ({
    ...state,
    isFilterFetching: true,
  })),
  on([loadTicketFilterResult.answered, serviceTicketFilterLoad.answered], (state, action) =>
    isOutdated(state, action) ? state : takeResults(state, action),
  ),
  on([loadTicketFilterResult.failed, serviceTicketFilterLoad.failed], (state, action) =>
    isOutdated(state, action)
      ? state
      : {
          ...state,
          ...NO_PAGES,
          data: [],
          sectionData: [],
          allDatas: [],
          isFilterFetching: false,
        },
  ),
  on(nextFilterPage, (state, { data }) => {
    // A new record also for the same page: the screen asks again when the record changes.
    const CurrentPage = data.isFirstPage ? 1 : state.filter.CurrentPage + 1
    return { ...state, filter: { ...state.filter, CurrentPage } }
  }),
  on(folderTicketFilter, (state, { data }) => foldSection(state, data)),
  on(resetTicketFilterResult, state => ({
    ...state,
    ...NO_PAGES,
    filter: FIRST_PAGE,
    allDatas: null,
    pageCount: 0,
  })),
]

const reducer = reducerOf(INITIAL, (on, follow) => [
  on(filterChanged, (state, { data }) => ({
    ...state,
    selectDatas: editFilter(state.selectDatas, data),
  })),
  on(resetFilterData, state => ({ ...state, selectDatas: INITIAL.selectDatas })),
  on(filterClosed, () => INITIAL),
  on(setTicketFilterType, (state, { isService }) => ({ ...state, isService })),
  on(filterReadyToSearch, state => {
    const reqParams = paramsOf(state.selectDatas, state.isService)
    return { ...state, reqParams, filter: { ...state.filter, CurrentPage: 1 } }
  }),

  follow(loadTicketBuildings, 'isFetching', [true, false, false]),
  on(loadTicketBuildings.answered, (state, action) => {
    const buildings = listOf<Building>(action).map(({ Id, Name }) => ({ Id, Name }))
    return { ...state, buildingsData: groupByLetter(buildings) }
  }),
  on(loadTicketBuildings.failed, state => ({ ...state, ...NO_PAGES, allDatas: null })),

  ...resultClauses(on),
])

const FAILURES = [loadTicketBuildings, loadTicketFilterResult, serviceTicketFilterLoad].map(
  ({ failed }): Kind => failed,
)
const failures = failureTable({ [NO_RIGHT.code]: {} })

/** The filter of work orders and logbook tickets, and what it found. */
export const ticketFilterSlice: Slice<TicketFilterState> = {
  reducer: commonReducer(reducer, INITIAL),
  restateError: action => (isKind(action, ...FAILURES) ? failures.restate(action) : action.error),
}
