/*
 * Keeps the state of the day lists, the days that have tickets and the download for offline work.
 * List requests first go through `bucketOf`, which names the list an action belongs to; without a
 * name the state stays as it is. The paging, sections and ticket changes are worked out by
 * helpers, and the clauses here join their results into the state. Failures take a second path,
 * where `restateError` turns known codes into alerts. Storing a download is a side effect and so
 * is kept out of the reducer, in `effect`.
 */
import dayjs from 'dayjs'
import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { TimeFormatYMD } from '@/app/core/common/commonUtils'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import { reducerOf, type Follow, type On } from '@/app/core/common/reducerOf'
import { isKind, type Kind } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import {
  changeSearchDate,
  downloadTicketImages,
  downloadTickets,
  foldTickets,
  loadCacheTicketCount,
  loadOfflineTickets,
  loadTicketCount,
  loadTickets,
  nextPage,
  type DayRequest,
} from '@/app/tickets/data/actions/dayListActions'
import { deleteTicket } from '@/app/tickets/data/actions/formActions'
import { deleteLog } from '@/app/tickets/data/actions/logActions'
import { serviceTicketLoad } from '@/app/tickets/data/actions/serviceTicketActions'
import { execute, finish, rejectTicket } from '@/app/tickets/data/actions/workOrderActions'
import type { ServerTicket, TicketDocument } from '@/app/offline/records/ticketRecords'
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
import { NO_EXECUTOR, NO_RIGHT } from '@/app/offline/ticketFailures'
import { NO_PAGES } from './ticketPages'
import { foldSection } from './ticketSections'

export type TicketsState = Buckets & {
  /** 0 idle or done, 1 under way, 2 failed, 4 done, with pictures or documents still to fetch. */
  readonly downloadPosting: 0 | 1 | 2 | 4
  /** The days that have tickets; days are "YYYY-MM-DD". */
  readonly ticketCount?: readonly string[]
  /**
   * The first and last day of the latest count that was answered.
   */
  readonly beginDate?: string
  readonly endDate?: string
  readonly ticketCountFetching?: boolean
  /** The days whose tickets are on this phone. */
  readonly offlineTicketCount?: readonly string[]
  /** Shown in place of a list that the user may not see. */
  readonly errMsg?: string | null
  /**
   * Replaced only by a download that has something to fetch; after any other download the earlier
   * lists remain.
   */
  readonly needDownloadImages?: readonly PictureToFetch[]
  readonly needDownloadDocs?: readonly TicketDocument[]
  /**
   * How many tickets the latest answered download brought, 0 included.
   */
  readonly nCurrCacheTicketsCount?: number
}

/**
 * Drops the time of day, so "2024-03-01T10:00:00" and "2024-03-01T00:00:00" become the same day.
 */
const dayOf = (time: string) => dayjs(time).format(TimeFormatYMD)

/**
 * The day is taken once, when the module loads, and a change of partner returns to this same
 * state.
 */
const INITIAL: TicketsState = {
  ...emptyBuckets(dayjs().format(TimeFormatYMD)),
  downloadPosting: 0,
}

const ALERTS = {
  '050001251405': { alert: '工单已经开始执行，请刷新查看' },
  [NO_EXECUTOR.code]: { alert: NO_EXECUTOR.text },
  [NO_RIGHT.code]: { alert: NO_RIGHT.text },
}
/**
 * For actions that have no list to write in; a missing right shows as an alert here.
 */
const failures = failureTable(ALERTS)
/** Only a list has a place of its own to say it in. */
const listFailures = failureTable({
  ...ALERTS,
  [NO_RIGHT.code]: { alert: '', screen: NO_RIGHT.text },
})

const LISTS = [loadTickets, serviceTicketLoad] as const
const LIST_FAILURES = LISTS.map(({ failed }) => failed)
const OTHER_FAILURES = [finish, execute, deleteLog, downloadTickets].map(
  ({ failed }): Kind => failed,
)

/**
 * Ends the fetching of the list that failed. Only a failure with a screen text also empties the
 * list, since its rows must not stay visible beside that text; after any other failure the rows
 * remain.
 */
function fail(state: TicketsState, action: AppAction): TicketsState {
  const name = bucketOf(state, action)
  if (!name) return state
  const errMsg = listFailures.meaningOf(action)?.screen
  if (errMsg === undefined) return { ...state, [name]: { ...state[name], isFetching: false } }
  const emptied = { ...NO_PAGES, sectionData: [], allDatas: [], isFetching: false }
  return { ...state, errMsg, [name]: { ...state[name], ...emptied } }
}

/**
 * The list kinds need their own table: with the common one, a missing right would show both as an
 * alert and on the screen. Kinds in neither group keep their error unchanged.
 */
function restateError(action: AppAction): unknown {
  if (isKind(action, ...LIST_FAILURES)) return listFailures.restate(action)
  return isKind(action, ...OTHER_FAILURES) ? failures.restate(action) : action.error
}

/**
 * Held days keep their place and new ones follow: 5 March held, with 1 and 5 March added, gives 5
 * March, 1 March. Undefined counts as no days.
 */
const addDays = (held: readonly string[] = [], days: readonly string[]) => [
  ...new Set([...held, ...days]),
]

function takeList(state: TicketsState, action: AppAction): TicketsState {
  const name = bucketOf(state, action)
  if (!name) return state
  const bucket = takeAnswer(name, state[name], action)
  const { SearchDate, CurrentPage } = action.body as DayRequest
  // Only an online first page may mark its day as having tickets. An empty list adds nothing, but
  // it doesn't remove a day that is already held either.
  const isCounted = CurrentPage === 1 && !action.offline
  const day = SearchDate && bucket.data?.length ? [SearchDate] : []
  return {
    ...state,
    [name]: bucket,
    errMsg: null,
    ...(isCounted && { ticketCount: addDays(state.ticketCount, day) }),
  }
}

const listClauses = (on: On<TicketsState>) => [
  on([loadTickets.asked, serviceTicketLoad.asked], (state, action) => {
    const name = bucketOf(state, action)
    if (!name) return state
    // The old rows stay on show until the answer comes; only the total is cleared.
    const bucket = { ...state[name], isFetching: true, totalCount: 0 }
    return { ...state, [name]: bucket, errMsg: null }
  }),
  on([loadTickets.answered, serviceTicketLoad.answered, loadOfflineTickets], takeList),
  on(LIST_FAILURES, fail),
  on(nextPage, (state, { data: { typeTicketTask: name, isFirstPage } }) => {
    // This just moves the filter and loads nothing. Page 2 becomes 3, and a filter without a page
    // goes to 1.
    const { filter } = state[name]
    const CurrentPage = isFirstPage ? 1 : (filter.CurrentPage ?? 0) + 1
    return { ...state, [name]: { ...state[name], filter: { ...filter, CurrentPage } } }
  }),
  on(changeSearchDate, (state, { data: { typeTicketTask: name, searchDate } }) => {
    // The day's work orders and its logbook tickets always show the same day.
    const partner = name === 'service' ? 'todayData' : 'service'
    return {
      ...state,
      [name]: onDay(state[name], searchDate),
      [partner]: onDay(state[partner], searchDate),
    }
  }),
  on(foldTickets, (state, { data: fold }) => ({
    ...state,
    [fold.type]: foldSection(state[fold.type], fold),
  })),
]

/** A status change answers with the ticket; a list takes its status and time from it. */
function takeStatus(
  state: TicketsState,
  action: AppAction,
  id: Id | undefined,
  time: 'ActualStartTime' | 'ActualEndTime',
): TicketsState {
  // The answer may be null or partial, and whatever it lacks keeps the ticket's own value. With `{
  // Status: 3 }` the status changes and the time stays.
  const answer = payloadOf<Partial<ServerTicket> | null>(action)
  const change = (ticket: ServerTicket) => ({
    ...ticket,
    [time]: answer?.[time] ?? ticket[time],
    Status: answer?.Status ?? ticket.Status,
  })
  return changeTicket(state, id, change)
}

/**
 * Each request carries the ticket's id under its own name in the body. For a deletion, the change
 * returns undefined, which takes the ticket out of its list.
 */
const ticketClauses = (on: On<TicketsState>) => [
  on(execute.answered, (state, action) =>
    takeStatus(state, action, action.body.TicketId, 'ActualStartTime'),
  ),
  on(finish.answered, (state, action) =>
    takeStatus(state, action, action.body.id, 'ActualEndTime'),
  ),
  on(deleteTicket.answered, (state, { body }) => changeTicket(state, body.id, () => undefined)),
  on(rejectTicket.answered, (state, { body }) => ({
    ...state,
    todayData: refuseTicket(state.todayData, body.ticketId),
  })),
]

/**
 * Relies on the `follow` clause having already set `downloadPosting` to 0 for this answer. With
 * nothing to fetch that 0 stands; otherwise it is raised to 4. If the two clauses changed places,
 * the 4 would be lost.
 */
function takeDownload(
  state: TicketsState,
  action: Parameters<typeof downloadedTickets>[0],
): TicketsState {
  const tickets = downloadedTickets(action)
  const { pictures, documents } = fetchListsOf(tickets)
  const done = { ...state, nCurrCacheTicketsCount: tickets.length }
  return pictures.length + documents.length === 0
    ? done
    : { ...done, downloadPosting: 4, needDownloadImages: pictures, needDownloadDocs: documents }
}

const dayClauses = (on: On<TicketsState>, follow: Follow<TicketsState>) => [
  on(loadTicketCount.asked, state => ({ ...state, ticketCountFetching: true })),
  on(loadTicketCount.failed, state => ({ ...state, ticketCountFetching: false })),
  on(loadTicketCount.answered, (state, action) => {
    const answer = payloadOf<readonly { readonly Date: string }[] | null>(action)
    if (!answer) return state
    // The range comes from the request, not from the answer, so it is right even when no day in it
    // has tickets.
    const { BeginDate, EndDate } = action.body
    const days = answer.map(entry => dayOf(entry.Date))
    return {
      ...state,
      ticketCount: addDays(state.ticketCount, days),
      beginDate: dayOf(BeginDate),
      endDate: dayOf(EndDate),
      ticketCountFetching: false,
    }
  }),
  on(loadCacheTicketCount, (state, { data }) => ({
    ...state,
    offlineTicketCount: addDays(state.offlineTicketCount, data.map(dayOf)),
  })),
  follow(downloadTickets, 'downloadPosting', [1, 0, 2]),
  on(downloadTickets.answered, takeDownload),
  on(downloadTicketImages, state => ({ ...state, downloadPosting: 0 })),
]

const reducer = reducerOf(INITIAL, (on, follow) => [
  ...listClauses(on),
  ...ticketClauses(on),
  ...dayClauses(on, follow),
  on({ type: 'CHANGE_PARTNER_SUCCESS' }, () => INITIAL),
])

/** A day's work orders and logbook tickets, and its download for work without a connection. */
export const ticketsSlice: Slice<TicketsState> = {
  reducer: commonReducer(reducer, INITIAL),
  restateError,
  // Runs storage without waiting for it; the state doesn't depend on whether the phone could keep
  // the tickets.
  effect(action) {
    if (isKind(action, downloadTickets.answered)) void storeDownload(action)
  },
}
