import { recordsIn } from '@/app/core/common/actions'
import type { EditedTicket } from '@/app/tickets/data/formRecords'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'

/** `Status` in the older service, `ticketState` in the newer one. */
const STATES: Readonly<Record<number, number>> = { 1: 10, 2: 20, 4: 30, 9: 40, 3: 50 }

/**
 * The older service's record of a work order in the words of the newer one. Its assets come
 * without their places, and their kinds are numbered in another way.
 */
export const ticketOfOlder = (ticket: ServerTicket): EditedTicket => ({
  id: ticket.Id,
  isOlder: true,
  ticketType: ticket.TicketType,
  ticketState: STATES[ticket.Status ?? 0],
  title: ticket.Title,
  content: ticket.Content,
  startTime: ticket.StartTime,
  endTime: ticket.EndTime,
  sysClass: ticket.SysClass,
  assets: recordsIn(ticket, 'Assets').map(({ HierarchyId, HierarchyName }) => ({
    assetId: HierarchyId,
    assetName: HierarchyName,
  })),
  executors: recordsIn(ticket, 'Executors').map(({ UserId, UserName }) => ({
    userId: UserId,
    userName: UserName,
  })),
  extensionProperties: ticket.extensionProperties as EditedTicket['extensionProperties'],
})
