import { ticketCache } from '@/app/offline/ticketCache'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { TICKET_TYPE } from '@/app/offline/records/ticketRecords'
import type { ServiceTicket } from '@/app/offline/records/logbookRecords'
import { ticketOfOlder } from '@/app/tickets/create/olderTicket'
import { placesOf } from '@/modules/abnormal-ticket/detail/ticketLines'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import type { SyncName } from './syncs'

/** What a row says of a ticket, whichever service has it. */
export type UnsentTicket = Partial<Omit<AbnormalTicket, 'id'>> & {
  readonly id: string
  /** Who sends its changes. */
  readonly sentBy: SyncName
}

const idsIn = (rows: readonly { readonly ticket_id: string }[]) => rows.map(row => row.ticket_id)

/** Only a download notes the whole way to a ticket's site. */
const ofDay = (ticket: AbnormalTicket): UnsentTicket => ({
  ...ticket,
  locationInfo: ticket.locationInfo || placesOf(ticket),
  sentBy: 'ticketSync',
})

function ofOrder(order: ServerTicket): UnsentTicket {
  const { title, startTime, endTime, ticketState, assets } = ticketOfOlder(order)
  // An inspection has its form there.
  const content = order.TicketType === TICKET_TYPE.inspection ? undefined : order.Content
  return {
    title,
    startTime,
    endTime,
    ticketState,
    content,
    assets: assets as AbnormalTicket['assets'],
    locationInfo: order.BuildingNames?.join('、'),
    id: String(order.Id),
    sentBy: 'workOrderSync',
  }
}

/** Their statuses run from 1, not begun, to 5, closed. */
const ofLogbook = (ticket: ServiceTicket): UnsentTicket => ({
  title: ticket.Name,
  startTime: ticket.StartTime ?? undefined,
  endTime: ticket.EndTime ?? undefined,
  ticketState: 10 * (ticket.Status ?? 0),
  locationInfo: ticket.AssetName,
  id: String(ticket.Id),
  sentBy: 'logbookSync',
})

/** The tickets that this phone holds with work that the service has not taken yet. */
export async function loadUnsentTickets(): Promise<readonly UnsentTicket[]> {
  const [own, orders, logbook] = await Promise.all([
    ticketCacheAsync.getUnSyncTickets(),
    ticketCache.getUnSyncTickets(),
    ticketCache.getUnSyncServiceTickets(),
  ])
  const [tickets, held, service] = await Promise.all([
    ticketCacheAsync.getTicketFromCache(idsIn(own), true),
    ticketCache.getTicketFromCache(idsIn(orders), true),
    ticketCache.getServiceTicketFromCache(idsIn(logbook)),
  ])
  return [
    ...(tickets ?? []).map(ofDay),
    ...(held ?? []).map(ofOrder),
    ...(service ?? []).map(ofLogbook),
  ]
}
