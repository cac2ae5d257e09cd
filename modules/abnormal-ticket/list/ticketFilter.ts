import dayjs from 'dayjs'
import { TYPES } from '@/modules/abnormal-ticket/records/codes'
import type { TicketQuery } from '@/modules/abnormal-ticket/service/ticketService'
import { STATES } from '@/modules/ticket-kit/records/codes'
import { DAY } from './week/weeks'

/** Options are places in the filter's lists, in the order of choosing; none chosen means all. */
export type AbnormalTicketFilter = {
  readonly ticketName: string
  /** Days, "YYYY-MM-DD". */
  readonly StartTime: string
  readonly EndTime: string
  readonly selectTypes: readonly number[]
  readonly selectStatus: readonly number[]
}

/** A month from the day that the list shows. */
export const newFilter = (day: string): AbnormalTicketFilter => ({
  ticketName: '',
  StartTime: day,
  EndTime: dayjs(day).add(1, 'month').format(DAY),
  selectTypes: [],
  selectStatus: [],
})

export const isInverted = ({ StartTime, EndTime }: AbnormalTicketFilter): boolean =>
  StartTime > EndTime

/** What the service is asked for, of the shown day. */
export function queryOf(filter: AbnormalTicketFilter, day: string): TicketQuery {
  const { selectTypes, selectStatus, ticketName, StartTime, EndTime } = filter
  return {
    ticketTypes: selectTypes.map(place => TYPES[place]!),
    ...(selectStatus.length > 0 && { ticketState: selectStatus.map(place => STATES[place]!) }),
    executeStartDate: StartTime,
    executeEndDate: EndTime,
    startDate: day,
    endDate: day,
    ...(ticketName && { title: ticketName }),
  }
}
