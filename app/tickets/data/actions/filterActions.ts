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

export type FilterForm = {
  /** Days, "YYYY-MM-DD". */
  readonly ticketStartTime: string
  readonly ticketEndTime: string
  readonly ticketStrId: string
  /** Places in the form's lists, and ids, in the order of choosing. */
  readonly ticketStatus: readonly number[]
  readonly ticketTypes: readonly number[]
  /** For logbook tickets, customers. */
  readonly selectBuilds: readonly Id[]
}

export const filterChanged = event<Partial<FilterForm>>('TICKET_FILTER_CHANGED')
export const resetFilterData = event('TICKET_FILTER_RESET')
export const filterReadyToSearch = event('TICKET_FILTER_SEARCH')
/** Forgets the filter; what it has found stays until something else is found. */
export const filterClosed = event('TICKET_FILTER_CLOSED')

/** Whether logbook tickets are filtered, and not work orders. */
export const setTicketFilterType = event('TICKET_FILTER_SET_TYPE', (isService: boolean) => ({
  isService,
}))

// The results

/** `body` of a page of results; the rest of it are the filter's own values. */
export type FilterRequest = { readonly CurrentPage: number; readonly ItemsPerPage?: number }

export const loadTicketFilterResult = loads('TICKET_FILTER', (filter: FilterRequest) => ({
  url: '/qoxapi/api/tickets/searchme',
  body: { ...filter },
}))

export type FilterFoldChange = { readonly index: number; readonly isFold: boolean }

export const folderTicketFilter = event<FilterFoldChange>('TICKET_FILTER_FOLDER')
export const resetTicketFilterResult = event('TICKET_FILTER_RESETRESULT')
