/*
 * Takes the create, update and delete requests for two kinds of record and passes each to the form
 * handler that owns it. Create and update first look for a dispatch body, known by its capital
 * `Id`. After that, create chooses by ticket type, while update and delete choose by the shape of
 * the id. Results of `orders` go through `orderRecord`; those of `tickets` are answered as they
 * come.
 */
import { bodyOf, ID, NUMBER, recordList, TEXT } from '../bodies'
import { orderRecord } from '../estate/workOrder'
import { isTicketId } from '../estate/tickets/ids'
import type { Feature } from '../feature'
import { answer } from '../replies'
import type { ChangedForm, NewForm } from './forms'
import { orderForms, PLANNED, type Dispatched } from './tickets/orderForms'
import { ticketForms } from './ticketTab/ticketForms'

const TIMES = { startTime: TEXT, endTime: TEXT }
const NEW = {
  ...TIMES,
  customerId: ID,
  ticketType: NUMBER,
  title: TEXT,
  content: TEXT,
  assets: recordList,
  executors: recordList,
}
/**
 * Passed as the second argument of `bodyOf`, whose fields may be left out: an update can carry the
 * id and a single changed field.
 */
const CHANGED = { ...TIMES, title: TEXT, content: TEXT, assets: recordList, executors: recordList }
const DISPATCHED = { Id: ID, Executors: recordList, StartTime: TEXT, EndTime: TEXT }

/** One form makes, changes and deletes the tickets of the ticket tab and the older work orders. */
export const ticketFormRoutes: Feature = (cloud, estate) => {
  const orders = orderForms(estate)
  const tickets = ticketForms(estate)

  cloud.post<{ Body: NewForm | Dispatched }>(
    '/bff/zt/rest/ticket/create',
    { schema: { body: { anyOf: [bodyOf(NEW).body, bodyOf(DISPATCHED).body] } } },
    ({ body, user }) => {
      // This test comes first because a dispatch body has neither `ticketType` nor a lower-case
      // `id` for the later choices to read.
      if ('Id' in body) return answer(orderRecord(orders.dispatch(user, body)))
      if (body.ticketType === PLANNED) return answer(orderRecord(orders.create(user, body)))
      return answer(tickets.create(user, body))
    },
  )

  cloud.post<{ Body: ChangedForm | Dispatched }>(
    '/bff/zt/rest/ticket/update',
    { schema: { body: { anyOf: [bodyOf({ id: ID }, CHANGED).body, bodyOf(DISPATCHED).body] } } },
    ({ body, user }) => {
      if ('Id' in body) return answer(orderRecord(orders.dispatch(user, body)))
      if (isTicketId(body.id)) return answer(tickets.change(user, body))
      return answer(orderRecord(orders.change(user, body)))
    },
  )

  cloud.post<{ Body: { id: number | string } }>(
    '/bff/zt/rest/ticket/delete',
    { schema: bodyOf({ id: ID }) },
    ({ body, user }) => {
      // `remove` is taken off its object and called bare, so neither handler's `remove` may rely
      // on `this`.
      const { remove } = isTicketId(body.id) ? tickets : orders
      remove(user, body.id)
      return answer(true)
    },
  )
}
