import type { Id } from '@/app/core/common/id'
import { TYPES } from '@/modules/inventory-ticket/records/codes'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { request } from './request'

type Tickets = readonly InventoryTicket[]

type DayQuery = {
  readonly ticketState?: readonly number[]
  /** Days are "YYYY-MM-DD". */
  readonly startDate?: string
  readonly endDate?: string
  readonly title?: string
}

/** What the service offers for stocktakings beside what the screens ask for. */
export const furtherCalls = {
  create: (ticket: object) => request('ticket/create', ticket),
  /** Sends a stocktaking back; the body has its id. */
  reject: (rejection: { readonly id: string }) => request('ticket/reject', rejection),
  search: (query: DayQuery) =>
    request<Tickets>('ticket/daysTicketList', { ticketTypes: TYPES, ...query }),
  ticketsOfDay: (searchDate: string) =>
    request<Tickets>('ticket/ticketList', { searchDate, ticketTypes: TYPES }),
  count: (startDate: string, endDate: string) =>
    request<readonly { readonly date: string; readonly count: number }[]>('ticket/ticketCount', {
      startDate,
      endDate,
      ticketTypes: TYPES,
    }),
  /** Devices that may be lost, by shop. */
  maybeLost: (query: object) =>
    request<readonly { readonly deviceId: Id }[]>('getMaybeLostDeviceDetailsByShop', query),
}
