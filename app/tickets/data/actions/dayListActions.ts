import { event, loads, loadsFresh } from '@/app/core/common/requests'
import { storeEpoch } from '@/app/offline/offlineWork'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'

// The lists of a day, the days that have tickets, and the download for work without a connection

/** Three lists of work orders, and the day's logbook tickets. */
export type ListBucket = 'todayData' | 'lastData' | 'futureData' | 'service'

/** `body` of a list or a download; days are "YYYY-MM-DD". */
export type DayRequest = {
  readonly SearchDate?: string
  /** The day of logbook tickets. */
  readonly StartTime?: string
  readonly EndTime?: string
  /** 1 for the day's work orders, 2 for later and 3 for earlier ones. */
  readonly TicketTaskType?: 1 | 2 | 3
  readonly CurrentPage?: number
  readonly ItemsPerPage?: number
}

export const loadTickets = loads('TICKET_LOAD', (body: DayRequest, typeTicketTask: ListBucket) => ({
  url: '/qoxapi/api/tickets/searchbydate',
  body,
  typeTicketTask,
}))

/** `body` of the request for the days that have tickets. */
export type DayCountRequest = { readonly BeginDate: string; readonly EndDate: string }

export const loadTicketCount = loads('TICKET_COUNT_LOAD', (body: DayCountRequest) => ({
  url: '/qoxapi/api/tickets/ticketcount',
  body,
}))

export const downloadTickets = loadsFresh(
  'TICKET_DOWNLOAD',
  (body: DayRequest, typeTicketTask: ListBucket, isService: boolean) => ({
    url: isService
      ? '/qoxapi/api/LogBookTickets/DownloadOfflineTicket'
      : '/qoxapi/api/tickets/downloadticketsbydate/detail',
    body,
    typeTicketTask,
    isService,
    // The answer may come when the store is another's.
    began: storeEpoch(),
  }),
)

export type DayChange = { readonly typeTicketTask: ListBucket; readonly searchDate: string }

export const changeSearchDate = event<DayChange>('TICKET_CHANGED_SEARCH_DATE')

export type PageTurn = { readonly typeTicketTask: ListBucket; readonly isFirstPage?: boolean }

export const nextPage = event<PageTurn>('TICKET_NEXTPAGE')

export type FoldChange = {
  readonly type: ListBucket
  /** The section's place in its list. */
  readonly index: number
  readonly isFold: boolean
}

export const foldTickets = event<FoldChange>('TICKET_FOLD')

/** A day's tickets from this phone, in the form of a first page from the service. */
export const loadOfflineTickets = event(
  'OFFLINE_TICKETS',
  (
    response: { readonly Items: readonly ServerTicket[] },
    typeTicketTask: ListBucket,
    SearchDate: string,
  ) => {
    const body: DayRequest = { CurrentPage: 1, SearchDate }
    return { typeTicketTask, offline: true, body, response }
  },
)

/** The days whose tickets are on this phone. */
export const loadCacheTicketCount = event<readonly string[]>('TICKET_CHACHE_COUNT_LOAD')
export const loadOfflineTicketCount = event<readonly string[]>('OFFLINE_TICKET_COUNT_LOAD')

/** The pictures and documents of the last download have been fetched. */
export const downloadTicketImages = event('DOWNLOAD_TICKET_IMAGES')
