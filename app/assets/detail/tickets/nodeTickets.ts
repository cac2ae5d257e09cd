import dayjs from 'dayjs'
import type { NodeTicketQuery } from '@/app/assets/data/actions/nodeActions'
import { PAGE_SIZE } from '@/app/assets/data/slices/nodeTicketsSlice'
import type { Id } from '@/app/core/common/id'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { shownTime } from '@/app/ui/format/shownTime'

/** What is to do at a node comes by its planned time; what was done there, the last first. */
const LISTS = {
  open: { TicketStatus: [1, 2, 4, 6, 7, 9], Sort: { StartTime: 'ASC', EndTime: 'ASC' } },
  finished: { TicketStatus: [3], Sort: { ActualEndTime: 'DESC', ActualStartTime: 'DESC' } },
} as const
export type TicketListKind = keyof typeof LISTS

export const queryOf = (
  kind: TicketListKind,
  node: Id,
  CustomerId: Id | undefined,
  CurrentPage: number,
  ItemsPerPage = PAGE_SIZE,
): NodeTicketQuery => ({
  CustomerId: kind === 'open' ? CustomerId : undefined,
  TicketStatus: LISTS[kind].TicketStatus,
  CurrentPage,
  ItemsPerPage,
  AssetId: node,
  hierarchyId: node,
  Sort: LISTS[kind].Sort,
})

const WHOLE_DAYS = ['00:00-00:00', '00:00-23:59']

/** When the work is to be done, or was done; with the year, since some of it is old. */
export function periodOf(ticket: ServerTicket, kind: TicketListKind): string {
  const [start, end] =
    kind === 'open'
      ? [ticket.StartTime, ticket.EndTime]
      : [ticket.ActualStartTime, ticket.ActualEndTime]
  const hours = [start, end].map(time => dayjs(time ?? null).format('HH:mm')).join('-')
  const upTo = WHOLE_DAYS.includes(hours) ? 'day' : 'minute'
  return `${shownTime(start, upTo)} 至 ${shownTime(end, upTo)}`
}
