/*
 * Answers the reading requests: lists for a day or a span of days, counts per day, and a single
 * ticket. The lists and counts all go through `search`, which takes the visible tickets and keeps
 * those that `passes` accepts. A request for one day is the same search with that day as both
 * start and end. Rows are sent for lists, full records for download and detail.
 */
import dayjs from 'dayjs'
import type { FastifyRequest } from 'fastify'
import { bodyOf, numberList, TEXT } from '../../bodies'
import { ticketRecord, ticketRow, type Ticket } from '../../estate/tickets/ticket'
import { customersAsked, type Feature } from '../../feature'
import { answer } from '../../replies'
import { findTicket, visibleTickets } from './rights'

const PATH = '/bff/zt/rest/ticket'

/**
 * `startDate` and `endDate` are required, and the execute dates form a second, optional span. A
 * ticket has to touch both.
 */
type Filter = {
  readonly ticketTypes: readonly number[]
  readonly ticketState?: readonly number[]
  readonly startDate: string
  readonly endDate: string
  readonly executeStartDate?: string
  readonly executeEndDate?: string
  readonly title?: string
}

/** Days are "YYYY-MM-DD". */
const touches = ({ startTime, endTime }: Ticket, from = '', to = '9') =>
  startTime.slice(0, 10) <= to && endTime.slice(0, 10) >= from

/**
 * An empty list of states sets no limit, and neither does a missing title. Missing execute dates
 * fall back to the bounds '' and '9' in `touches`, which sort before and after any day such as
 * '2026-03-02', so that side stays open.
 */
const passes = (ticket: Ticket, filter: Filter) =>
  (!filter.ticketState?.length || filter.ticketState.includes(ticket.ticketState)) &&
  touches(ticket, filter.startDate, filter.endDate) &&
  touches(ticket, filter.executeStartDate, filter.executeEndDate) &&
  ticket.title.includes(filter.title ?? '')

/** The tickets of a day, as list, as counts and for work without a connection, and one of them. */
export const addTicketReads: Feature = (cloud, estate) => {
  const search = (request: FastifyRequest, filter: Filter) =>
    visibleTickets(estate, request.user, customersAsked(request), filter.ticketTypes).filter(
      ticket => passes(ticket, filter),
    )
  // A ticket belongs to a day when its time span touches it: one from 2026-03-01 to 2026-03-03 is
  // listed for 2026-03-02 too.
  const onDay = (request: FastifyRequest<{ Body: DayAsked }>) => {
    const { searchDate: day, ticketTypes } = request.body
    return search(request, { ticketTypes, startDate: day, endDate: day })
  }

  type DayAsked = { readonly searchDate: string; readonly ticketTypes: readonly number[] }
  const dayAsked = { schema: bodyOf({ searchDate: TEXT, ticketTypes: numberList }) }
  cloud.post<{ Body: DayAsked }>(`${PATH}/ticketList`, dayAsked, request =>
    answer(onDay(request).map(ticketRow)),
  )
  // Selects the same tickets as the list above, but sends them as full records.
  cloud.post<{ Body: DayAsked }>(`${PATH}/downloadTicket`, dayAsked, request =>
    answer(onDay(request).map(ticketRecord)),
  )

  cloud.post<{ Body: Filter }>(
    `${PATH}/daysTicketList`,
    {
      schema: bodyOf(
        { ticketTypes: numberList, startDate: TEXT, endDate: TEXT },
        { ticketState: numberList, executeStartDate: TEXT, executeEndDate: TEXT, title: TEXT },
      ),
    },
    request => answer(search(request, request.body).map(ticketRow)),
  )

  cloud.post<{ Body: Filter }>(
    `${PATH}/ticketCount`,
    { schema: bodyOf({ startDate: TEXT, endDate: TEXT, ticketTypes: numberList }) },
    request => {
      const tickets = search(request, request.body)
      const first = dayjs(request.body.startDate)
      // Both ends count, hence the 1: from 2026-03-01 to 2026-03-03 the difference is 2 and the
      // length 3. The cap of 1000 limits the days built for a very long span. An end before the
      // start gives a length of zero or less, and so an empty answer.
      const length = Math.min(dayjs(request.body.endDate).diff(first, 'day') + 1, 1000)
      const days = Array.from({ length }, (_, index) =>
        first.add(index, 'day').format('YYYY-MM-DD'),
      )
      // A ticket that spans several days is counted on each of them, so the counts can add up to
      // more than the number of tickets. Days without tickets are sent with 0.
      return answer(
        days.map(date => ({
          date,
          count: tickets.filter(ticket => touches(ticket, date, date)).length,
        })),
      )
    },
  )

  cloud.post<{ Body: { id: string } }>(
    `${PATH}/detail`,
    { schema: bodyOf({ id: TEXT }) },
    ({ body, user }) => answer(ticketRecord(findTicket(estate, user, body.id))),
  )
}
