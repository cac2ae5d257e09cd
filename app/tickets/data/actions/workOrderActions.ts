import type { Id } from '@/app/core/common/id'
import { loadsFresh, writes } from '@/app/core/common/requests'
import type { InspectionContent, InspectionMainItem } from '@/app/offline/records/ticketRecords'

// One work order: opening it, and its way from acceptance to closing

/** Links from outside the app name a work order by its hexadecimal id. */
export const loadTicketById = loadsFresh('TICKET_LOAD_BYID', (ticketId: Id, fromHex = false) => ({
  url: `/qoxapi/api/tickets/${fromHex ? 'hex/' : ''}${encodeURIComponent(ticketId)}`,
  ticketId,
  data: { ticketId },
}))

export const acceptTicket = writes('TICKET_ACCEPT', (ticketId: Id) => ({
  url: `/qoxapi/api/tickets/accept/${encodeURIComponent(ticketId)}`,
  body: { ticketId },
}))

export const rejectTicket = writes('TICKET_REJECT', (ticketId: Id) => ({
  url: `/qoxapi/api/tickets/reject/${encodeURIComponent(ticketId)}`,
  body: { ticketId },
}))

/** A rush repair begins with the executor's arrival on site. */
export const execute = writes(
  'TICKET_EXECUTE',
  (body: { readonly TicketId: Id }, isArrival = false) => ({
    url: `/qoxapi/api/tickets/${isArrival ? 'executorarrived' : 'StartWithLocation'}`,
    body,
  }),
)

/** The executor hands the work in for approval. */
export const submitTicket = writes('TICKET_SUBMIT', (ticketId: Id) => ({
  url: `/qoxapi/api/tickets/auth/${encodeURIComponent(ticketId)}`,
  body: { ticketId },
}))

/** Closes it, with the conclusion if there is one. */
export const finish = writes('TICKET_FINISH', (id: Id, content?: string) => ({
  url: '/qoxapi/api/tickets/close',
  body: { id, content },
}))

/** Sends submitted work back to its executors. No screen offers this, which is meant. */
export const ticketReject = writes('TICKET_REJECT_NO', (TicketId: Id, RejectReason: string) => ({
  url: '/qoxapi/api/tickets/dismiss',
  body: { TicketId, RejectReason },
}))

/** Shares its types with `ticketReject`. A cookie is nothing to remember an answer for. */
export const ticketGetCookie = writes(
  'TICKET_REJECT_NO',
  (body: Readonly<Record<string, unknown>>) => ({ url: '/bff/zt/rest/getCookie', body }),
)

// Inspections

export const setSummary = writes('TICKET_SUMMARY', (ticketId: Id, content: string) => ({
  url: '/qoxapi/api/tickets/setSummary',
  body: { ticketId, content },
}))

/** `body` of a signature: the picture as Base64 text; type 1 is the chief operator's. */
export type SignatureBody = {
  readonly ticketId: Id
  readonly content: string
  readonly signatureType: 0 | 1
}

export const signatureImage = writes('TICKET_SIGN_SAVE', (body: SignatureBody) => ({
  url: '/qoxapi/api/tickets/sign',
  body,
}))

/** Takes the main items edited since the last save, or the whole content. */
export const submitPatrolTicketItems = writes(
  'SUBMIT_PATROL_TICKET_ITEM',
  (ticketId: Id, body: readonly InspectionMainItem[] | InspectionContent) => ({
    url: `/qoxapi/api/tickets/execute/${encodeURIComponent(ticketId)}`,
    body,
    ticketId,
  }),
)
