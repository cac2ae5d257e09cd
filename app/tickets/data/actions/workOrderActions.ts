import { loadFresh, write, type AppAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type {
  InspectionContent,
  InspectionMainItem,
  ServerTicket,
} from '@/app/tickets/data/ticketRecords'
import { local, localEdit, triple } from './actionKinds'
import type { PatrolItemChange, RemarkChange, SignatureBody } from './payloads'

// One work order: opening it, and its way from acceptance to closing

/** Links from outside the app name a work order by its hexadecimal id. */
export const loadTicketById = (ticketId: Id, fromHex = false) =>
  loadFresh({
    types: triple('TICKET_LOAD_BYID'),
    url: `/qoxapi/api/tickets/${fromHex ? 'hex/' : ''}${encodeURIComponent(ticketId)}`,
    ticketId,
    data: { ticketId },
  })

export const acceptTicket = (ticketId: Id) =>
  write({
    types: triple('TICKET_ACCEPT'),
    url: `/qoxapi/api/tickets/accept/${encodeURIComponent(ticketId)}`,
    body: { ticketId },
  })

export const rejectTicket = (ticketId: Id) =>
  write({
    types: triple('TICKET_REJECT'),
    url: `/qoxapi/api/tickets/reject/${encodeURIComponent(ticketId)}`,
    body: { ticketId },
  })

/** A rush repair begins with the executor's arrival on site. */
export const execute = (body: { readonly TicketId: Id }, isArrival = false) =>
  write({
    types: triple('TICKET_EXECUTE'),
    url: `/qoxapi/api/tickets/${isArrival ? 'executorarrived' : 'StartWithLocation'}`,
    body,
  })

/** The executor hands the work in for approval. */
export const submitTicket = (ticketId: Id) =>
  write({
    types: triple('TICKET_SUBMIT'),
    url: `/qoxapi/api/tickets/auth/${encodeURIComponent(ticketId)}`,
    body: { ticketId },
  })

/** Closes it, with the conclusion if there is one. */
export const finish = (id: Id, content?: string) =>
  write({ types: triple('TICKET_FINISH'), url: '/qoxapi/api/tickets/close', body: { id, content } })

/** Sends submitted work back to its executors. */
export const ticketReject = (TicketId: Id, RejectReason: string) =>
  write({
    types: triple('TICKET_REJECT_NO'),
    url: '/qoxapi/api/tickets/dismiss',
    body: { TicketId, RejectReason },
  })

/** Shares its types with `ticketReject`. A cookie is nothing to remember an answer for. */
export const ticketGetCookie = (body: Readonly<Record<string, unknown>>) =>
  write({ types: triple('TICKET_REJECT_NO'), url: '/bff/zt/rest/getCookie', body })

export const loadCacheTicketById = (ticket: ServerTicket): AppAction => ({
  type: 'TICKET_LOAD_IN_CACHE',
  ticket,
})
export const resetTicket = local('TICKET_RESET')

// Inspections

export const setSummary = (ticketId: Id, content: string) =>
  write({
    types: triple('TICKET_SUMMARY'),
    url: '/qoxapi/api/tickets/setSummary',
    body: { ticketId, content },
  })

export const signatureImage = (body: SignatureBody) =>
  write({ types: triple('TICKET_SIGN_SAVE'), url: '/qoxapi/api/tickets/sign', body })

/** Takes the main items edited since the last save, or the whole content. */
export const submitPatrolTicketItems = (
  ticketId: Id,
  body: readonly InspectionMainItem[] | InspectionContent,
) =>
  write({
    types: triple('SUBMIT_PATROL_TICKET_ITEM'),
    url: `/qoxapi/api/tickets/execute/${encodeURIComponent(ticketId)}`,
    body,
    ticketId,
  })

/** Edits the summary, or with `isResult` the chief operator's conclusion. */
export const changeSummary = (summary: string, isResult = false): AppAction => ({
  type: 'TICKET_SUMMARY_CHANGE',
  summary,
  isResult,
})

/** A signature given without a connection, as a "data:" address; type 1 is the chief operator's. */
export const saveCacheSign = (signImage: string, signType: 0 | 1): AppAction => ({
  type: 'TICKET_SIGN_CACHE_SAVE',
  signImage,
  signType,
})

export const patrolTicketItemChanged = local<PatrolItemChange>('PATROL_TICKET_ITEM_CHANGED')
export const patrolTicketStatusChanged = local<number>('PATROL_TICKET_STATUS_CHANGED')
export const inspectionRemarkChanged = localEdit<RemarkChange>('TICKET_INSPECTION_REMARK_CHANGED')
export const updateTicketInspectionContentItems = (
  index: number,
  item: InspectionMainItem,
): AppAction => ({ type: 'TICKET_UPDATE_INSPECTION_CONTENT', data: { index, item } })

/** The edited main items have been sent, or stored on this phone. */
export const clearPatrolUpdateIndex = local('PATROL_CLEAR_RECORD')
