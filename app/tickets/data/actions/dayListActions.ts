import { load, loadFresh, type AppAction } from '@/app/core/common/actions'
import type { ServerTicket } from '@/app/tickets/data/ticketRecords'
import { local, triple } from './actionKinds'
import type {
  DayChange,
  DayCountRequest,
  DayRequest,
  FoldChange,
  ListBucket,
  PageTurn,
} from './payloads'

// The lists of a day, the days that have tickets, and the download for work without a connection

export const loadTickets = (body: DayRequest, typeTicketTask: ListBucket) =>
  load({
    types: triple('TICKET_LOAD'),
    url: '/qoxapi/api/tickets/searchbydate',
    body,
    typeTicketTask,
  })

export const loadTicketCount = (body: DayCountRequest) =>
  load({ types: triple('TICKET_COUNT_LOAD'), url: '/qoxapi/api/tickets/ticketcount', body })

export const downloadTickets = (body: DayRequest, typeTicketTask: ListBucket, isService: boolean) =>
  loadFresh({
    types: triple('TICKET_DOWNLOAD'),
    url: isService
      ? '/qoxapi/api/LogBookTickets/DownloadOfflineTicket'
      : '/qoxapi/api/tickets/downloadticketsbydate/detail',
    body,
    typeTicketTask,
    isService,
  })

export const changeSearchDate = local<DayChange>('TICKET_CHANGED_SEARCH_DATE')
export const nextPage = local<PageTurn>('TICKET_NEXTPAGE')
export const foldTickets = local<FoldChange>('TICKET_FOLD')

/** A day's tickets from this phone, in the form of a first page from the service. */
export const loadOfflineTickets = (
  response: { readonly Items: readonly ServerTicket[]; readonly [field: string]: unknown },
  typeTicketTask: ListBucket,
  searchDate: string,
): AppAction => ({
  type: 'OFFLINE_TICKETS',
  typeTicketTask,
  offline: true,
  body: { CurrentPage: 1, SearchDate: searchDate } satisfies DayRequest,
  response,
})

/** The days whose tickets are on this phone. */
export const loadCacheTicketCount = local<readonly string[]>('TICKET_CHACHE_COUNT_LOAD')
export const loadOfflineTicketCount = local<readonly string[]>('OFFLINE_TICKET_COUNT_LOAD')

/** The pictures and documents of the last download have been fetched. */
export const downloadTicketImages = local('DOWNLOAD_TICKET_IMAGES')
