import type { Estate } from '../estate'

// An id begins with its customer's; the next digit says what it is for.

export const newTicketId = (estate: Estate, customerId: number) => estate.newId(customerId * 10 + 1)
export const newLogId = (estate: Estate, customerId: number) => estate.newId(customerId * 10 + 2)
/** Of a device that a stocktaking has found, until it stands in the ledger. */
export const newAssetId = (estate: Estate, customerId: number) => estate.newId(customerId * 10 + 3)

export const isTicketId = (id: number | string) => String(id).length === 18
export const customerOfTicket = (id: string) => Number(id.slice(0, 4))
