import type { Id } from '@/app/core/common/id'
import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import type { LogbookNode, ServiceTask, ServiceTicket } from '@/app/offline/records/logbookRecords'
import type { DayRequest, ListBucket } from './dayListActions'
import type { FilterRequest } from './filterActions'

const LOGBOOK = '/qoxapi/api/LogBookTickets'
const about = (action: string, ticketId: Id) =>
  `${LOGBOOK}/${action}/${encodeURIComponent(ticketId)}`

// Lists of logbook tickets

export const serviceTicketLoad = loads(
  'SERVICE_TICKET_LOAD',
  (body: DayRequest, typeTicketTask: ListBucket) => ({
    url: `${LOGBOOK}/GetTicketsByDate`,
    body,
    typeTicketTask,
  }),
)

export const serviceTicketFilterLoad = loads(
  'SERVICE_TICKET_FILTER_LOAD',
  (body: FilterRequest, typeTicketTask: ListBucket) => ({
    url: `${LOGBOOK}/GetTickets`,
    body,
    typeTicketTask,
  }),
)

// One of them

export const serviceTicketLoadById = loadsFresh('SERVICE_TICKET_LOAD_BYID', (ticketId: Id) => ({
  url: about('GetTicketByTicketId', ticketId),
  ticketId,
}))

export const serviceTicketExecute = writes('SERVICE_TICKET_EXECUTING', (ticketId: Id) => ({
  url: about('ExecuteTicket', ticketId),
  body: { ticketId },
}))

/** Answers the checks that failed; the ticket may be submitted when there are none. */
export const serviceTicketValidate = writes('SERVICE_TICKET_VALIDATE', (ticketId: Id) => ({
  url: about('ValidateTicket', ticketId),
  body: { ticketId },
}))

export const serviceTicketSubmit = writes('SERVICE_TICKET_SUBMIT', (ticketId: Id) => ({
  url: about('SubmitTicket', ticketId),
  body: { ticketId },
}))

/** Takes the changed tasks alone, each of them complete. */
export const serviceTicketUpdateContentById = writes(
  'SERVICE_TICKET_UPDATE_CONTENT_BYID',
  (ticketId: Id, body: { readonly content: Readonly<Record<string, ServiceTask>> }) => ({
    url: about('UpdateTicketContent', ticketId),
    body,
  }),
)

export const serviceTicketLoadCacheById = event<ServiceTicket>('SERVICE_TICKET_CACHE_LOAD')

export type IgnoreChange = { readonly key: string; readonly isIgnore: boolean }

export const changeServiceTaskIgnore = event<readonly IgnoreChange[]>('SERVICE_CHANGE_IGNORE')

// The tree of places that it belongs to

export const serviceTicketLoadHierarchy = loads(
  'SERVICE_TICKET_LOAD_TREE_HIERARCHY',
  (userId: Id, assetId: Id) => {
    const ids = [userId, assetId].map(encodeURIComponent).join('/')
    return { url: `/qoxapi/api/${ids}/abovepanel/hierarchy` }
  },
)

export const serviceTicketLoadCacheHierarchy = event<readonly LogbookNode[]>(
  'SERVICE_TICKET_LOAD_CACHE_HIERARCHY',
)
/** Opens or closes a row of the tree. */
export const serviceTicketTreeExpand = event(
  'SERVICE_TICKET_TREE_EXPAND',
  (row: { readonly Id: Id; readonly rowIndex: number }) => ({ row }),
)
