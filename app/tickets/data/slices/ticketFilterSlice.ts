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
  resetFilterData,
  resetTicketFilterResult,
  setTicketFilterType,
  type FilterForm,
} from '@/app/tickets/data/actions/filterActions'
import { serviceTicketFilterLoad } from '@/app/tickets/data/actions/serviceTicketActions'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { groupByLetter, type LetterGroup } from '@/app/ui/format/letterGroups'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import { emptyForm, paramsOf, type FilterParams } from './ticketFilterForm'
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
    /** A page of results is loading. */
    readonly isFilterFetching: boolean
    /** The page of results that did not load. */
    readonly failedPage?: number
    /** The page that was loaded last, or is loading. */
    readonly page: number
    readonly buildingsData: readonly LetterGroup<Building>[]
    readonly selectDatas: FilterForm
    /** What the last applied filter asks for. */
    readonly reqParams: FilterParams | null
    readonly pageCount: number
    /** Logbook tickets are filtered, and not work orders. */
    readonly isService: boolean
  }

const INITIAL: TicketFilterState = {
  ...NO_PAGES,
  isFilterFetching: false,
  page: 1,
  buildingsData: [],
  selectDatas: emptyForm(dayjs()),
  reqParams: null,
  sectionData: [],
  realDatas: [],
  allDatas: null,
  pageCount: 0,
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
  on([loadTicketFilterResult.asked, serviceTicketFilterLoad.asked], (state, { body }) => ({
    ...state,
    page: body.CurrentPage,
    isFilterFetching: true,
    failedPage: undefined,
  })),
  on([loadTicketFilterResult.answered, serviceTicketFilterLoad.answered], (state, action) =>
    isOutdated(state, action) ? state : takeResults(state, action),
  ),
  on([loadTicketFilterResult.failed, serviceTicketFilterLoad.failed], (state, action) => {
    if (isOutdated(state, action)) return state
    const failedPage = action.body.CurrentPage
    const failed = { ...state, isFilterFetching: false, failedPage }
    if (failedPage > 1) return { ...failed, page: failedPage - 1 }
    // What is held may be from another search, unless this one was answered from memory.
    const isOwn = state.since === action.requestId
    return isOwn ? failed : { ...failed, ...NO_PAGES, data: [], sectionData: [], allDatas: [] }
  }),
  on(folderTicketFilter, (state, { data }) => foldSection(state, data)),
  on(resetTicketFilterResult, state => ({
    ...state,
    ...NO_PAGES,
    page: 1,
    allDatas: null,
    pageCount: 0,
  })),
]

const reducer = reducerOf(INITIAL, on => [
  on(filterChanged, (state, { data }) => ({
    ...state,
    selectDatas: { ...state.selectDatas, ...data },
  })),
  on(resetFilterData, state => ({ ...state, selectDatas: INITIAL.selectDatas })),
  on(filterClosed, state => ({
    ...state,
    selectDatas: INITIAL.selectDatas,
    reqParams: null,
    isService: false,
  })),
  on(setTicketFilterType, (state, { isService }) => ({ ...state, isService })),
  on(filterReadyToSearch, state => ({
    ...state,
    reqParams: paramsOf(state.selectDatas, state.isService),
  })),

  on(loadTicketBuildings.answered, (state, action) => {
    const buildings = listOf<Building>(action).map(({ Id, Name }) => ({ Id, Name }))
    return { ...state, buildingsData: groupByLetter(buildings) }
  }),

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
