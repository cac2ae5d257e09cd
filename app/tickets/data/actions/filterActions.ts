import { load, type AppAction } from '@/app/core/common/actions'
import { local, triple } from './actionKinds'
import type { FilterChange, FilterFoldChange, FilterPageTurn, FilterRequest } from './payloads'

// The form

export const loadTicketBuildings = () =>
  load({
    types: triple('TICKET_FILTER_BUILDING'),
    url: '/qoxapi/api/building/myBuildings',
    body: {},
  })

/** The customers to choose from when logbook tickets are filtered. */
export const getCustomer = () =>
  load({ types: triple('CUSTOMER_LOAD'), url: '/qoxapi/api/user/current/customers' })

export const filterChanged = local<FilterChange>('TICKET_FILTER_CHANGED')
export const resetFilterData = local('TICKET_FILTER_RESET')
export const filterReadyToSearch = local('TICKET_FILTER_SEARCH')
/** Forgets the filter and its results. */
export const filterClosed = local('TICKET_FILTER_CLOSED')

/** Whether logbook tickets are filtered, and not work orders. */
export const setTicketFilterType = (isService: boolean): AppAction => ({
  type: 'TICKET_FILTER_SET_TYPE',
  isService,
})

// The results

export const loadTicketFilterResult = (filter: FilterRequest) =>
  load({ types: triple('TICKET_FILTER'), url: '/qoxapi/api/tickets/searchme', body: { ...filter } })

export const nextFilterPage = local<FilterPageTurn>('TICKET_FILTER_NEXTPAGE')
export const folderTicketFilter = local<FilterFoldChange>('TICKET_FILTER_FOLDER')
export const resetTicketFilterResult = local('TICKET_FILTER_RESETRESULT')
