import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import type { TicketEdit } from '@/modules/ticket-kit/service/ticketCalls'

const plain = (value: unknown): string =>
  Array.isArray(value)
    ? value
        .map(({ userId }) => String(userId))
        .sort()
        .join()
    : String(value ?? '')

/** Whether the ticket has the new times or executors already. */
export const showsEdit = (ticket: AbnormalTicket, edit: TicketEdit): boolean =>
  Object.entries(edit).every(
    ([field, value]) => plain(ticket[field as keyof AbnormalTicket]) === plain(value),
  )
