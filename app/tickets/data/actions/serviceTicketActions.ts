import { load, loadFresh, write, type AppAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { local, triple } from './actionKinds'
import type {
  DayRequest,
  FilterRequest,
  IgnoreChange,
  ListBucket,
  LogbookNode,
  ServiceTask,
  ServiceTicket,
} from './payloads'

const LOGBOOK = '/qoxapi/api/LogBookTickets'

// Lists of logbook tickets

export const serviceTicketLoad = (body: DayRequest, typeTicketTask: ListBucket) =>
  load({
    types: triple('SERVICE_TICKET_LOAD'),
    url: `${LOGBOOK}/GetTicketsByDate`,
    body,
    typeTicketTask,
  })

export const serviceTicketFilterLoad = (body: FilterRequest, typeTicketTask: ListBucket) =>
  load({
    types: triple('SERVICE_TICKET_FILTER_LOAD'),
    url: `${LOGBOOK}/GetTickets`,
    body,
    typeTicketTask,
  })

// One of them

export const serviceTicketLoadById = (ticketId: Id) =>
  loadFresh({
    types: triple('SERVICE_TICKET_LOAD_BYID'),
    url: `${LOGBOOK}/GetTicketByTicketId/${encodeURIComponent(ticketId)}`,
  })

export const serviceTicketExecute = (ticketId: Id) =>
  write({
    types: triple('SERVICE_TICKET_EXECUTING'),
    url: `${LOGBOOK}/ExecuteTicket/${encodeURIComponent(ticketId)}`,
    body: { ticketId },
  })

/** Answers the checks that failed; the ticket may be submitted when there are none. */
export const serviceTicketValidate = (ticketId: Id) =>
  write({
    types: triple('SERVICE_TICKET_VALIDATE'),
    url: `${LOGBOOK}/ValidateTicket/${encodeURIComponent(ticketId)}`,
    body: { ticketId },
  })

export const serviceTicketSubmit = (ticketId: Id) =>
  write({
    types: triple('SERVICE_TICKET_SUBMIT'),
    url: `${LOGBOOK}/SubmitTicket/${encodeURIComponent(ticketId)}`,
    body: { ticketId },
  })

/** Takes the changed tasks alone, each of them complete. */
export const serviceTicketUpdateContentById = (
  ticketId: Id,
  body: { readonly content: Readonly<Record<string, ServiceTask>> },
) =>
  write({
    types: triple('SERVICE_TICKET_UPDATE_CONTENT_BYID'),
    url: `${LOGBOOK}/UpdateTicketContent/${encodeURIComponent(ticketId)}`,
    body,
  })

export const serviceTicketLoadCacheById = local<ServiceTicket>('SERVICE_TICKET_CACHE_LOAD')
export const changeServiceTaskIgnore = local<readonly IgnoreChange[]>('SERVICE_CHANGE_IGNORE')

// The tree of places that it belongs to

export function serviceTicketLoadHierarchy(userId: Id, assetId: Id) {
  const ids = [userId, assetId].map(encodeURIComponent).join('/')
  return load({
    types: triple('SERVICE_TICKET_LOAD_TREE_HIERARCHY'),
    url: `/qoxapi/api/${ids}/abovepanel/hierarchy`,
  })
}

export const serviceTicketLoadCacheHierarchy = local<readonly LogbookNode[]>(
  'SERVICE_TICKET_LOAD_CACHE_HIERARCHY',
)
/** Opens or closes a row of the tree. */
export const serviceTicketTreeExpand = (row: LogbookNode): AppAction => ({
  type: 'SERVICE_TICKET_TREE_EXPAND',
  row,
})
