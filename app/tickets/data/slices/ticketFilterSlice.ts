import dayjs from 'dayjs'
import { listOf, payloadOf, type AppAction } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import type {
  FilterChange,
  FilterFoldChange,
  FilterPageTurn,
} from '@/app/tickets/data/actions/payloads'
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

function reduceResults(state: TicketFilterState, action: AppAction): TicketFilterState {
  switch (action.type) {
    case 'TICKET_FILTER_REQUEST':
    case 'SERVICE_TICKET_FILTER_LOAD_REQUEST':
      return { ...state, isFilterFetching: true }
    case 'TICKET_FILTER_SUCCESS':
    case 'SERVICE_TICKET_FILTER_LOAD_SUCCESS':
      return isOutdated(state, action) ? state : takeResults(state, action)
    case 'TICKET_FILTER_FAILURE':
    case 'SERVICE_TICKET_FILTER_LOAD_FAILURE':
      if (isOutdated(state, action)) return state
      return {
        ...state,
        ...NO_PAGES,
        data: [],
        sectionData: [],
        allDatas: [],
        isFilterFetching: false,
      }
    case 'TICKET_FILTER_NEXTPAGE': {
      // A new record also for the same page: the screen asks again when the record changes.
      const { isFirstPage } = action.data as FilterPageTurn
      const CurrentPage = isFirstPage ? 1 : state.filter.CurrentPage + 1
      return { ...state, filter: { ...state.filter, CurrentPage } }
    }
    case 'TICKET_FILTER_FOLDER':
      return foldSection(state, action.data as FilterFoldChange)
    case 'TICKET_FILTER_RESETRESULT':
      return { ...state, ...NO_PAGES, filter: FIRST_PAGE, allDatas: null, pageCount: 0 }
    default:
      return state
  }
}

function reducer(state: TicketFilterState = INITIAL, action: AppAction): TicketFilterState {
  switch (action.type) {
    case 'TICKET_FILTER_CHANGED': {
      const selectDatas = editFilter(state.selectDatas, action.data as FilterChange)
      return { ...state, selectDatas }
    }
    case 'TICKET_FILTER_RESET':
      return { ...state, selectDatas: INITIAL.selectDatas }
    case 'TICKET_FILTER_CLOSED':
      return INITIAL
    case 'TICKET_FILTER_SET_TYPE':
      return { ...state, isService: action.isService === true }
    case 'TICKET_FILTER_SEARCH': {
      const reqParams = paramsOf(state.selectDatas, state.isService)
      return { ...state, reqParams, filter: { ...state.filter, CurrentPage: 1 } }
    }
    case 'TICKET_FILTER_BUILDING_REQUEST':
      return { ...state, isFetching: true }
    case 'TICKET_FILTER_BUILDING_SUCCESS': {
      const buildings = listOf<Building>(action).map(({ Id, Name }) => ({ Id, Name }))
      return { ...state, buildingsData: groupByLetter(buildings), isFetching: false }
    }
    case 'TICKET_FILTER_BUILDING_FAILURE':
      return { ...state, ...NO_PAGES, allDatas: null, isFetching: false }
    default:
      return reduceResults(state, action)
  }
}

const FAILURES = [
  'TICKET_FILTER_BUILDING_FAILURE',
  'TICKET_FILTER_FAILURE',
  'SERVICE_TICKET_FILTER_LOAD_FAILURE',
]
const failures = failureTable({ [NO_RIGHT.code]: {} })

/** The filter of work orders and logbook tickets, and what it found. */
export const ticketFilterSlice: Slice<TicketFilterState> = {
  reducer: commonReducer(reducer, INITIAL),
  restateError: action =>
    FAILURES.includes(action.type) ? failures.restate(action) : action.error,
}
