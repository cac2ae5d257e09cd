import dayjs from 'dayjs'
import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { TimeFormatYMD } from '@/app/core/common/commonUtils'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import type {
  DayChange,
  DayCountRequest,
  DayRequest,
  FoldChange,
  PageTurn,
} from '@/app/tickets/data/actions/payloads'
import type { ServerTicket, TicketDocument } from '@/app/tickets/data/ticketRecords'
import {
  bucketOf,
  changeTicket,
  emptyBuckets,
  onDay,
  refuseTicket,
  takeAnswer,
  type Buckets,
} from './ticketBuckets'
import {
  downloadedTickets,
  fetchListsOf,
  storeDownload,
  type PictureToFetch,
} from './ticketDownload'
import { NO_RIGHT } from './ticketFailures'
import { NO_PAGES } from './ticketPages'
import { foldSection } from './ticketSections'

export type TicketsState = Buckets & {
  /** 0 idle or done, 1 under way, 2 failed, 4 done, with pictures or documents still to fetch. */
  readonly downloadPosting: 0 | 1 | 2 | 4
  /** The days that have tickets; days are "YYYY-MM-DD". */
  readonly ticketCount?: readonly string[]
  readonly beginDate?: string
  readonly endDate?: string
  readonly ticketCountFetching?: boolean
  /** The days whose tickets are on this phone. */
  readonly offlineTicketCount?: readonly string[]
  /** Shown in place of a list that the user may not see. */
  readonly errMsg?: string | null
  readonly needDownloadImages?: readonly PictureToFetch[]
  readonly needDownloadDocs?: readonly TicketDocument[]
  readonly nCurrCacheTicketsCount?: number
}

const dayOf = (time: string) => dayjs(time).format(TimeFormatYMD)

const INITIAL: TicketsState = {
  ...emptyBuckets(dayjs().format(TimeFormatYMD)),
  downloadPosting: 0,
}

const ALERTS = {
  '050001251405': { alert: '工单已经开始执行，请刷新查看' },
  '050001251409': { alert: '您不是该工单的执行人，请联系系统管理员' },
  [NO_RIGHT.code]: { alert: NO_RIGHT.text },
}
const failures = failureTable(ALERTS)
/** Only a list has a place of its own to say it in. */
const listFailures = failureTable({
  ...ALERTS,
  [NO_RIGHT.code]: { alert: '', screen: NO_RIGHT.text },
})

const LIST_FAILURES = ['TICKET_LOAD_FAILURE', 'SERVICE_TICKET_LOAD_FAILURE']
const OTHER_FAILURES = [
  'TICKET_FINISH_FAILURE',
  'TICKET_EXECUTE_FAILURE',
  'TICKET_LOG_DELETE_FAILURE',
  'TICKET_DOWNLOAD_FAILURE',
]

function fail(state: TicketsState, action: AppAction): TicketsState {
  const name = bucketOf(state, action)
  if (!name) return state
  const errMsg = listFailures.meaningOf(action)?.screen
  if (errMsg === undefined) return { ...state, [name]: { ...state[name], isFetching: false } }
  const emptied = { ...NO_PAGES, sectionData: [], allDatas: [], isFetching: false }
  return { ...state, errMsg, [name]: { ...state[name], ...emptied } }
}

function restateError(action: AppAction): unknown {
  if (LIST_FAILURES.includes(action.type)) return listFailures.restate(action)
  return OTHER_FAILURES.includes(action.type) ? failures.restate(action) : action.error
}

const addDays = (held: readonly string[] = [], days: readonly string[]) => [
  ...new Set([...held, ...days]),
]

function takeList(state: TicketsState, action: AppAction): TicketsState {
  const name = bucketOf(state, action)
  if (!name) return state
  const bucket = takeAnswer(name, state[name], action)
  const { SearchDate, CurrentPage } = action.body as DayRequest
  const isCounted = CurrentPage === 1 && !action.offline
  const day = SearchDate && bucket.data?.length ? [SearchDate] : []
  return {
    ...state,
    [name]: bucket,
    errMsg: null,
    ...(isCounted && { ticketCount: addDays(state.ticketCount, day) }),
  }
}

function reduceLists(state: TicketsState, action: AppAction): TicketsState {
  switch (action.type) {
    case 'TICKET_LOAD_REQUEST':
    case 'SERVICE_TICKET_LOAD_REQUEST': {
      const name = bucketOf(state, action)
      if (!name) return state
      const bucket = { ...state[name], isFetching: true, totalCount: 0 }
      return { ...state, [name]: bucket, errMsg: null }
    }
    case 'TICKET_LOAD_SUCCESS':
    case 'SERVICE_TICKET_LOAD_SUCCESS':
    case 'OFFLINE_TICKETS':
      return takeList(state, action)
    case 'TICKET_NEXTPAGE': {
      const { typeTicketTask: name, isFirstPage } = action.data as PageTurn
      const { filter } = state[name]
      const CurrentPage = isFirstPage ? 1 : (filter.CurrentPage ?? 0) + 1
      return { ...state, [name]: { ...state[name], filter: { ...filter, CurrentPage } } }
    }
    case 'TICKET_CHANGED_SEARCH_DATE': {
      // The day's work orders and its logbook tickets always show the same day.
      const { typeTicketTask: name, searchDate } = action.data as DayChange
      const partner = name === 'service' ? 'todayData' : 'service'
      return {
        ...state,
        [name]: onDay(state[name], searchDate),
        [partner]: onDay(state[partner], searchDate),
      }
    }
    case 'TICKET_FOLD': {
      const fold = action.data as FoldChange
      return { ...state, [fold.type]: foldSection(state[fold.type], fold) }
    }
    default:
      return state
  }
}

/** A status change answers with the ticket; a list takes its status and time from it. */
function takeStatus(
  state: TicketsState,
  action: AppAction,
  id: Id | undefined,
  time: 'ActualStartTime' | 'ActualEndTime',
): TicketsState {
  const answer = payloadOf<Partial<ServerTicket> | null>(action)
  const change = (ticket: ServerTicket) => ({
    ...ticket,
    [time]: answer?.[time] ?? ticket[time],
    Status: answer?.Status ?? ticket.Status,
  })
  return changeTicket(state, id, change)
}

function reduceTickets(state: TicketsState, action: AppAction): TicketsState {
  // Each request names the ticket in its own way.
  const body = action.body as { TicketId?: Id; ticketId?: Id; id?: Id } | undefined
  switch (action.type) {
    case 'TICKET_EXECUTE_SUCCESS':
      return takeStatus(state, action, body?.TicketId, 'ActualStartTime')
    case 'TICKET_FINISH_SUCCESS':
      return takeStatus(state, action, body?.id, 'ActualEndTime')
    case 'TICKET_DELETE_SUCCESS':
      return changeTicket(state, body?.id, () => undefined)
    case 'TICKET_REJECT_SUCCESS':
      return { ...state, todayData: refuseTicket(state.todayData, body?.ticketId) }
    default:
      return state
  }
}

function takeDownload(state: TicketsState, action: AppAction): TicketsState {
  const tickets = downloadedTickets(action)
  const { pictures, documents } = fetchListsOf(tickets)
  const done = { ...state, nCurrCacheTicketsCount: tickets.length }
  return pictures.length + documents.length === 0
    ? { ...done, downloadPosting: 0 }
    : { ...done, downloadPosting: 4, needDownloadImages: pictures, needDownloadDocs: documents }
}

function reduceDays(state: TicketsState, action: AppAction): TicketsState {
  switch (action.type) {
    case 'TICKET_COUNT_LOAD_REQUEST':
      return { ...state, ticketCountFetching: true }
    case 'TICKET_COUNT_LOAD_FAILURE':
      return { ...state, ticketCountFetching: false }
    case 'TICKET_COUNT_LOAD_SUCCESS': {
      const answer = payloadOf<readonly { readonly Date: string }[] | null>(action)
      if (!answer) return state
      const { BeginDate, EndDate } = action.body as DayCountRequest
      return {
        ...state,
        ticketCount: addDays(state.ticketCount, answer.map(entry => dayOf(entry.Date))),
        beginDate: dayOf(BeginDate),
        endDate: dayOf(EndDate),
        ticketCountFetching: false,
      }
    }
    case 'TICKET_CHACHE_COUNT_LOAD': {
      const days = (action.data as readonly string[]).map(dayOf)
      return { ...state, offlineTicketCount: addDays(state.offlineTicketCount, days) }
    }
    case 'TICKET_DOWNLOAD_REQUEST':
      return { ...state, downloadPosting: 1 }
    case 'TICKET_DOWNLOAD_SUCCESS':
      return takeDownload(state, action)
    case 'TICKET_DOWNLOAD_FAILURE':
      return { ...state, downloadPosting: 2 }
    case 'DOWNLOAD_TICKET_IMAGES':
      return { ...state, downloadPosting: 0 }
    default:
      return state
  }
}

function reducer(state: TicketsState = INITIAL, action: AppAction): TicketsState {
  if (action.type === 'CHANGE_PARTNER_SUCCESS') return INITIAL
  if (LIST_FAILURES.includes(action.type)) return fail(state, action)
  return reduceDays(reduceTickets(reduceLists(state, action), action), action)
}

/** A day's work orders and logbook tickets, and its download for work without a connection. */
export const ticketsSlice: Slice<TicketsState> = {
  reducer: commonReducer(reducer, INITIAL),
  restateError,
  effect(action) {
    if (action.type === 'TICKET_DOWNLOAD_SUCCESS') void storeDownload(action)
  },
}
