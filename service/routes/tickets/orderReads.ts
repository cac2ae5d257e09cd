/*
 * Answers the questions about work orders: lists by day or by filter, the days that have work, and
 * single orders with their logs and messages; it also sends a document and deletes stored images.
 * Lists and the calendar start from the orders that this user may see at the customers asked for,
 * and narrow them by date or filter. Single orders go through findOrder instead, which refuses
 * where a list would just leave the order out. Orders are turned into records by orderRecord
 * before they are sent.
 */
import dayjs from 'dayjs'
import type { FastifyRequest } from 'fastify'
import { bodyOf, numberList, TEXT, textList } from '../../bodies'
import { instruction } from '../../estate/documents'
import { INSPECTION, ORDER, orderRecord, type WorkOrder } from '../../estate/workOrder'
import { customersAsked, type Feature } from '../../feature'
import { result } from '../../replies'
import { findOrder, visibleOrders } from './orderRights'
import { FIRST_DAY, LAST_DAY, PAGE, pageOf, touches, type PageAsked } from './pages'

const TICKETS = '/qoxapi/api/tickets'

/** The day's work, what comes later, and what should be done by now. */
const TASKS: Readonly<Record<number, (order: WorkOrder, day: string) => boolean>> = {
  1: (order, day) => touches(order, day, day),
  // The first ten characters are the date, and dates written as YYYY-MM-DD compare correctly as
  // text. For the day 2026-03-02, a start at 2026-03-02 09:00:00 is not later, but one on
  // 2026-03-03 is.
  2: (order, day) => order.StartTime.slice(0, 10) > day,
  // An order that ends on the day itself is not overdue yet, and a closed one no longer counts.
  3: (order, day) => order.EndTime.slice(0, 10) < day && order.Status !== ORDER.closed,
}

/**
 * The inspection flag looks at all the orders found, not just at the page sent, so it can be true
 * when the page shows no inspection.
 */
function listAnswer(orders: readonly WorkOrder[], asked: PageAsked) {
  const { items, pages, total } = pageOf(orders, asked)
  return result({
    Items: items.map(orderRecord),
    PageCount: pages,
    TotalItemsCount: total,
    ExistsInspectionTickets: orders.some(({ TicketType }) => TicketType === INSPECTION),
  })
}

type Filter = PageAsked & {
  readonly TicketId: string
  readonly TicketStatus: readonly number[]
  readonly TicketTypes: readonly number[]
  /** Buildings. */
  readonly Hierarchies: readonly (number | string)[]
  readonly StartTime: string
  readonly EndTime: string
  readonly IsDJD: boolean
}

function passes(order: WorkOrder, filter: Filter, buildings: readonly string[]): boolean {
  const { TicketId: text, TicketStatus, TicketTypes, IsDJD } = filter
  // Either the number or the title may contain the text; the empty default is contained in both.
  const isNamed = [order.TicketNum, order.Title].some(name => name.includes(text))
  // While an order's own IsDJD is set, the filter's IsDJD alone decides and the status list is not
  // consulted. For other orders it is the reverse.
  const isChosen = order.IsDJD ? IsDJD : TicketStatus.includes(order.Status)
  const isOfType = TicketTypes.length === 0 || TicketTypes.includes(order.TicketType)
  const isThere =
    filter.Hierarchies.length === 0 || order.BuildingNames.some(name => buildings.includes(name))
  return (
    isNamed && isChosen && isOfType && isThere && touches(order, filter.StartTime, filter.EndTime)
  )
}

/** Lists of work orders, and one of them with its logs, messages and documents. */
export const addOrderReads: Feature = (cloud, estate) => {
  // Orders are sorted by start within one customer, then joined customer by customer, so a list
  // over several customers is not in one overall order.
  const seenBy = (request: FastifyRequest) =>
    customersAsked(request).flatMap(id => visibleOrders(estate, request.user, id))

  cloud.post<{ Body: PageAsked & { TicketTaskType: number; SearchDate?: string } }>(
    `${TICKETS}/searchbydate`,
    { schema: bodyOf({ TicketTaskType: { enum: [1, 2, 3] } }, { SearchDate: TEXT, ...PAGE }) },
    request => {
      const { TicketTaskType, SearchDate = dayjs().format('YYYY-MM-DD') } = request.body
      // The schema admits just 1, 2 and 3, the keys of TASKS, so the lookup cannot miss.
      const isAsked = TASKS[TicketTaskType]!
      const orders = seenBy(request).filter(order => isAsked(order, SearchDate))
      return listAnswer(orders, request.body)
    },
  )

  cloud.post<{ Body: { BeginDate: string; EndDate: string } }>(
    `${TICKETS}/ticketcount`,
    { schema: bodyOf({ BeginDate: TEXT, EndDate: TEXT }) },
    request => {
      const orders = seenBy(request)
      const first = dayjs(request.body.BeginDate)
      // Both ends count: 2026-03-01 to 2026-03-03 differ by 2 and give 3 days. At most 366 days
      // are looked at, from the first on.
      const count = Math.min(dayjs(request.body.EndDate).diff(first, 'day') + 1, 366)
      // A period that ends before it begins gives no days, and so an empty answer.
      const days = Array.from({ length: Math.max(count, 0) }, (_, index) =>
        first.add(index, 'day').format('YYYY-MM-DD'),
      )
      // A day is listed once, however many orders fall on it.
      const busy = days.filter(day => orders.some(order => touches(order, day, day)))
      return result(busy.map(day => ({ Date: `${day} 00:00:00` })))
    },
  )

  cloud.post<{ Body: { SearchDate: string } }>(
    `${TICKETS}/downloadticketsbydate/detail`,
    { schema: bodyOf({ SearchDate: TEXT }) },
    request => {
      // The day's orders are sent whole, without pages.
      const day = request.body.SearchDate
      const orders = seenBy(request).filter(order => touches(order, day, day))
      return result({ Items: orders.map(orderRecord) })
    },
  )

  cloud.post<{ Body: Filter }>(
    `${TICKETS}/searchme`,
    {
      // Without a filter, the app asks for everything.
      schema: bodyOf(
        {},
        {
          TicketId: { ...TEXT, default: '' },
          TicketStatus: { ...numberList, default: Object.values(ORDER) },
          TicketTypes: { ...numberList, default: [] },
          Hierarchies: { type: 'array', default: [] },
          StartTime: { ...TEXT, default: FIRST_DAY },
          EndTime: { ...TEXT, default: LAST_DAY },
          IsDJD: { type: 'boolean', default: true },
          ...PAGE,
        },
      ),
    },
    request => {
      // Ids may come as text, but the hierarchy is compared by number.
      const chosen = request.body.Hierarchies.map(Number)
      // Orders hold the names of their buildings, so the chosen ids are turned into names first.
      // If no id matches, the names are empty while Hierarchies is not, and no order passes.
      const buildings = customersAsked(request)
        .flatMap(id => estate.hierarchy(id))
        .filter(({ id }) => chosen.includes(id))
        .map(({ name }) => name)
      const orders = seenBy(request).filter(order => passes(order, request.body, buildings))
      return listAnswer(orders, request.body)
    },
  )

  cloud.get<{ Params: { id: string } }>(`${TICKETS}/:id`, ({ params, user }) =>
    result(orderRecord(findOrder(estate, user, params.id))),
  )
  // Number reads text that starts with 0x as hexadecimal, so 3e9 finds order 1001.
  cloud.get<{ Params: { id: string } }>(`${TICKETS}/hex/:id`, ({ params, user }) =>
    result(orderRecord(findOrder(estate, user, `0x${params.id}`))),
  )
  cloud.get<{ Params: { id: string } }>(`${TICKETS}/:id/logs`, ({ params, user }) =>
    result(findOrder(estate, user, params.id).Logs),
  )
  cloud.get<{ Params: { id: string } }>(`${TICKETS}/discuss/:id`, ({ params, user }) =>
    result(findOrder(estate, user, params.id).Discusses),
  )
  // The name in the path is not looked at: each one gets the same document.
  cloud.get(`${TICKETS}/docs/:name`, { config: { unsigned: true } }, (_request, reply) =>
    reply.type('application/pdf').send(instruction),
  )

  cloud.post<{ Body: readonly string[] }>(
    '/qoxapi/api/images/delete',
    { schema: { body: textList } },
    ({ body }) => {
      for (const key of body) estate.files.delete(key)
      return result(true)
    },
  )
}
