import type { Id } from '@/app/core/common/id'
import { event, loads } from '@/app/core/common/requests'

// The form

export const loadTicketBuildings = loads('TICKET_FILTER_BUILDING', () => ({
  url: '/qoxapi/api/building/myBuildings',
  body: {},
}))

/** The customers to choose from when logbook tickets are filtered. */
export const getCustomer = loads('CUSTOMER_LOAD', () => ({
  url: '/qoxapi/api/user/current/customers',
}))

/** Statuses and types are places in the form's lists; a logbook ticket's building is a customer. */
export type FilterChange =
  | { readonly type: 'ticketStrId'; readonly value: string }
  | { readonly type: 'StartTime' | 'EndTime'; readonly value: string | number | Date }
  | { readonly type: 'status' | 'types'; readonly value: number }
  | { readonly type: 'building'; readonly value: Id }

export const filterChanged = event<FilterChange>('TICKET_FILTER_CHANGED')
export const resetFilterData = event('TICKET_FILTER_RESET')
export const filterReadyToSearch = event('TICKET_FILTER_SEARCH')
/** Forgets the filter and its results. */
export const filterClosed = event('TICKET_FILTER_CLOSED')

/** Whether logbook tickets are filtered, and not work orders. */
export const setTicketFilterType = event('TICKET_FILTER_SET_TYPE', (isService: boolean) => ({
  isService,
}))

// The results

/** `body` of a page of results; the rest of it are the filter's own values. */
export type FilterRequest = { readonly CurrentPage: number; readonly [field: string]: unknown }

export const loadTicketFilterResult = loads('TICKET_FILTER', (filter: FilterRequest) => ({
  url: '/qoxapi/api/tickets/searchme',
  body: { ...filter },
}))

export type FilterPageTurn = { readonly isFirstPage?: boolean }

export const nextFilterPage = event<FilterPageTurn>('TICKET_FILTER_NEXTPAGE')

export type FilterFoldChange = { readonly index: number; readonly isFold: boolean }

export const folderTicketFilter = event<FilterFoldChange>('TICKET_FILTER_FOLDER')
export const resetTicketFilterResult = event('TICKET_FILTER_RESETRESULT')
