/*
 * Builds and changes the four ticket lists of a day. An answer is matched to its list by bucketOf,
 * and takeAnswer reads its rows, files them as a page and regroups the list. Sections and counts
 * are derived from the pages, so a change to a single work order is made in the pages and regroup
 * does the rest. The functions return new objects and leave their input as it is; where nothing
 * applies, the caller gets back the very object it passed in.
 */
import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import { parseJson } from '@/app/core/common/json'
import type { DayRequest, ListBucket } from '@/app/tickets/data/actions/dayListActions'
import {
  TICKET_TYPE,
  type InspectionContent,
  type ServerTicket,
} from '@/app/offline/records/ticketRecords'
import { isOutdated, NO_PAGES, takePage, withPages, type TicketPages } from './ticketPages'
import {
  countsOf,
  groupByStatus,
  sectionsOf,
  serviceSections,
  WORK_ORDER_SECTIONS,
  type StatusCounts,
  type TicketSections,
} from './ticketSections'

/** One of a day's lists. */
export type TicketBucket = TicketPages &
  TicketSections & {
    readonly trace?: StatusCounts
    readonly pageCount: number
    readonly totalCount?: number
    readonly isFetching: boolean
    readonly hasPatrolTicket?: boolean
    /** The parameters of the list's request. */
    readonly filter: DayRequest
  }
export type Buckets = Readonly<Record<ListBucket, TicketBucket>>

/**
 * The given filter is spread last, so it may override the first page and the 20 rows a page.
 */
const emptyBucket = (filter: DayRequest): TicketBucket => ({
  ...NO_PAGES,
  sectionData: [],
  realDatas: [],
  allDatas: null,
  pageCount: 0,
  isFetching: false,
  filter: { CurrentPage: 1, ItemsPerPage: 20, ...filter },
})

/**
 * Only todayData and service start with a SearchDate. The other two have none until onDay sets it,
 * and bucketOf then matches their requests because both sides are undefined.
 */
export const emptyBuckets = (day: string): Buckets => ({
  todayData: emptyBucket({ TicketTaskType: 1, SearchDate: day }),
  lastData: emptyBucket({ TicketTaskType: 3 }),
  futureData: emptyBucket({ TicketTaskType: 2 }),
  service: emptyBucket({ StartTime: day, EndTime: day, SearchDate: day }),
})

const SERVICE_SECTIONS = serviceSections('已关闭')

/**
 * Derives sections and counts anew from the pages. They are spread after the old bucket, so
 * nothing stale survives; data that is null is grouped like an empty list.
 */
function regroup(
  name: ListBucket,
  bucket: TicketBucket,
  paged: TicketPages,
  earlier?: TicketBucket['sectionData'],
): TicketBucket {
  const rules = name === 'service' ? SERVICE_SECTIONS : WORK_ORDER_SECTIONS
  const groups = groupByStatus(paged.data ?? [], rules)
  return { ...bucket, ...paged, ...sectionsOf(groups, earlier), trace: countsOf(groups) }
}

/** The list that a request was for, unless its day has been changed since. */
export function bucketOf(buckets: Buckets, action: AppAction): ListBucket | undefined {
  const name = action.typeTicketTask as ListBucket | undefined
  // With the list moved from 2024-03-01 to 2024-03-02 by onDay, an answer whose body still says
  // 2024-03-01 gives undefined and belongs to no list.
  const { SearchDate } = (action.body ?? {}) as DayRequest
  return name && SearchDate === buckets[name].filter.SearchDate ? name : undefined
}

/** A page of work orders, or of logbook tickets, which name its counts differently. */
type PageAnswer = {
  readonly Items?: readonly ServerTicket[] | null
  readonly PageCount?: number
  readonly TotalItemsCount?: number
  readonly TotalPages?: number
  readonly TotalItems?: number
  readonly ExistsInspectionTickets?: boolean
}

/**
 * The content of an inspection arrives as JSON text and is parsed into InspectionContent. Other
 * types, and content that parses to nothing, get only the isFutureTask mark.
 */
function readTicket(ticket: ServerTicket, isFutureTask: boolean): ServerTicket {
  const isInspection = ticket.TicketType === TICKET_TYPE.inspection && ticket.Content
  const content = isInspection ? parseJson(ticket.Content) : undefined
  if (!content) return { ...ticket, isFutureTask }
  return { ...ticket, isFutureTask, InspectionContent: content as InspectionContent }
}

export function takeAnswer(name: ListBucket, held: TicketBucket, action: AppAction): TicketBucket {
  if (isOutdated(held, action)) return held
  const answer = payloadOf<PageAnswer | null>(action) ?? {}
  // An answer of null counts as a page without rows, and the counts below fall back to 0.
  const rows = (answer.Items ?? []).map(ticket => readTicket(ticket, name === 'futureData'))
  const [pageCount, totalCount] =
    name === 'service'
      ? [answer.TotalPages, answer.TotalItems]
      : [answer.PageCount, answer.TotalItemsCount]
  return {
    ...regroup(name, held, takePage(held, action, rows)),
    pageCount: pageCount ?? 0,
    totalCount: totalCount ?? 0,
    hasPatrolTicket: answer.ExistsInspectionTickets,
    isFetching: false,
  }
}

/**
 * Empties the list for another day and shows it as fetching. The page goes back to 1, since a
 * later page of the old day means nothing on the new one; other filter fields, such as
 * ItemsPerPage, stay.
 */
export const onDay = (bucket: TicketBucket, day: string): TicketBucket => ({
  ...bucket,
  ...NO_PAGES,
  sectionData: null,
  allDatas: null,
  pageCount: 0,
  totalCount: 0,
  isFetching: true,
  filter: { ...bucket.filter, CurrentPage: 1, SearchDate: day, StartTime: day, EndTime: day },
})

/** Changes a work order in the first list that holds it, or takes it out where nothing is left. */
export function changeTicket<S extends Buckets>(
  buckets: S,
  id: Id | undefined,
  change: (ticket: ServerTicket) => ServerTicket | undefined,
): S {
  const isIt = (ticket: ServerTicket) => sameId(ticket.Id, id)
  // The service list is not searched: it holds logbook tickets, whose Ids are not those of work
  // orders.
  const name = (['lastData', 'todayData', 'futureData'] as const).find(each =>
    buckets[each].data?.some(isIt),
  )
  if (!name) return buckets
  const bucket = buckets[name]
  // Works page by page to keep the page borders. When change returns undefined, flatMap drops the
  // row: [7, 8] becomes [8].
  const pages = bucket.pages.map(rows =>
    rows.flatMap(ticket => (isIt(ticket) ? (change(ticket) ?? []) : ticket)),
  )
  return { ...buckets, [name]: regroup(name, bucket, withPages(pages)) }
}

/** Takes a refused work order out of those that await acceptance; what is folded stays folded. */
export function refuseTicket(bucket: TicketBucket, id: Id | undefined): TicketBucket {
  // A row goes only if it has both the Id and IsDJD; the same work order without that mark stays.
  const isKept = (ticket: ServerTicket) => !ticket.IsDJD || !sameId(ticket.Id, id)
  if (!bucket.data || bucket.data.every(isKept)) return bucket
  const paged = withPages(bucket.pages.map(rows => rows.filter(isKept)))
  // The name only selects the section rules here, and each list but service has the same ones. The
  // earlier sections are handed over so that folding is kept.
  return regroup('todayData', bucket, paged, bucket.sectionData)
}
