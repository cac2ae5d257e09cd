/*
 * Serves logbook tickets: lists by day or by filter, single tickets, and their way from not
 * started through executing to submitted, with a batch route for work reported later. Each route
 * for a single ticket passes through find, which settles that the ticket exists and belongs to one
 * of the user's customers. Those that alter it go through findOwn as well, which asks for a part
 * in the ticket and a fitting status. A refusal is thrown and ends the request, except in a batch
 * upload, where it becomes one entry of the reply.
 */
import type { FastifyRequest } from 'fastify'
import { bodyOf, ID, numberList, TEXT } from '../../bodies'
import { missingIn, type Tasks } from '../../estate/logbookTasks'
import { LOGBOOK, logbookOf, type LogbookTicket } from '../../estate/logbookTickets'
import { PANEL, treeOf } from '../../estate/oldHierarchy'
import type { User } from '../../estate/users'
import { customerOfId } from '../../estate/workOrders'
import { customersAsked, need, ownCustomer, Refusal, type Feature } from '../../feature'
import { result } from '../../replies'
import { FAULT } from './orderRights'
import { FIRST_DAY, LAST_DAY, PAGE, pageOf, touches, type PageAsked } from './pages'

const PATH = '/qoxapi/api/LogBookTickets'
const DELETED = '050001256003'
const WRONG_STATUS = '050001256011'
const NO_RIGHT = '050001256022'

/**
 * Ids arrive as text from a path and as either form in a body; find turns both into numbers before
 * comparing.
 */
type IdText = number | string
type Filter = PageAsked & {
  readonly name: string
  readonly startTime: string
  readonly endTime: string
  readonly status: readonly number[]
  readonly customerIds: readonly IdText[]
}
type Upload = { readonly ticketId: IdText; readonly status?: number; readonly content?: Tasks }

function listAnswer(tickets: readonly LogbookTicket[], asked: PageAsked) {
  const { items, pages, total } = pageOf(tickets, asked)
  return result({ Items: items, TotalPages: pages, TotalItems: total })
}

/** The quick inspections of whole buildings. */
export const addLogbook: Feature = (cloud, estate) => {
  const ofCustomers = (ids: readonly number[]) => ids.flatMap(id => logbookOf(estate, id))

  function find(user: User, ticketId: IdText): LogbookTicket {
    const id = Number(ticketId)
    // The customer is worked out from the ticket's number, so only that customer's logbook is
    // searched.
    const ticket = logbookOf(estate, customerOfId(id)).find(({ Id }) => Id === id)
    need(ticket, DELETED)
    need(user.customers.includes(ticket.CustomerId), FAULT.notYours)
    return ticket
  }

  /** A ticket that this user may work on, in one of these states. */
  function findOwn(user: User, id: IdText, ...states: readonly number[]): LogbookTicket {
    const ticket = find(user, id)
    // Whoever created the ticket may work on it too, even when not among its executors.
    const people = [ticket.CreateUser, ...ticket.ExecuteUsers.map(({ Id }) => Id)]
    need(people.includes(user.id), NO_RIGHT)
    // This comes after the check of people, so somebody without a part in the ticket gets the code
    // for no right, whatever the status.
    need(states.includes(ticket.Status), WRONG_STATUS)
    return ticket
  }

  // Object.assign alters the ticket that was found and returns it. A second call is refused,
  // because the status is then executing.
  const begin = (user: User, id: IdText) =>
    Object.assign(findOwn(user, id, LOGBOOK.notStarted), { Status: LOGBOOK.executing })

  function change(user: User, id: IdText, content: Tasks): LogbookTicket {
    const ticket = findOwn(user, id, LOGBOOK.executing, LOGBOOK.sentBack)
    // The merge goes one level deep, by kind of task. If tasks a and b are held and only a is
    // sent, a is replaced as a whole and b stays.
    ticket.Content = { ...ticket.Content, ...content }
    return ticket
  }

  const onDay = (request: FastifyRequest, day: string) =>
    ofCustomers(customersAsked(request)).filter(ticket => touches(ticket, day, day))

  cloud.post<{ Body: PageAsked & { SearchDate: string } }>(
    `${PATH}/GetTicketsByDate`,
    { schema: bodyOf({ SearchDate: TEXT }, PAGE) },
    request => listAnswer(onDay(request, request.body.SearchDate), request.body),
  )

  cloud.post<{ Body: Filter }>(
    `${PATH}/GetTickets`,
    {
      // Without a filter, the app asks for everything.
      schema: bodyOf(
        {},
        {
          name: { ...TEXT, default: '' },
          startTime: { ...TEXT, default: FIRST_DAY },
          endTime: { ...TEXT, default: LAST_DAY },
          status: { ...numberList, default: [] },
          customerIds: { type: 'array', items: ID, default: [] },
          ...PAGE,
        },
      ),
    },
    ({ body, user }) => {
      const { name, startTime, endTime, status, customerIds } = body
      const customers = customerIds.map(id => ownCustomer(user, id))
      // No customers asked for means all of the user's own. An empty status list lets every status
      // pass, and an empty name is contained in every name, so the defaults hold nothing back.
      const found = ofCustomers(customers.length ? customers : user.customers).filter(
        ticket =>
          ticket.Name.includes(name) &&
          touches(ticket, startTime, endTime) &&
          (status.length === 0 || status.includes(ticket.Status)),
      )
      return listAnswer(found, body)
    },
  )

  cloud.get<{ Params: { id: string } }>(`${PATH}/GetTicketByTicketId/:id`, ({ params, user }) =>
    result(find(user, params.id)),
  )
  cloud.post<{ Params: { id: string } }>(`${PATH}/ExecuteTicket/:id`, ({ params, user }) =>
    result(begin(user, params.id)),
  )
  // This only reads, so find is enough: somebody who could not alter the ticket may still ask what
  // is missing, in any status.
  cloud.post<{ Params: { id: string } }>(`${PATH}/ValidateTicket/:id`, ({ params, user }) =>
    result(missingIn(find(user, params.id).Content)),
  )
  cloud.post<{ Params: { id: string } }>(`${PATH}/SubmitTicket/:id`, ({ params, user }) => {
    const ticket = findOwn(user, params.id, LOGBOOK.executing, LOGBOOK.sentBack)
    // The same test as in ValidateTicket: an empty list there means that the content does not
    // stand in the way here.
    need(missingIn(ticket.Content).length === 0, WRONG_STATUS)
    return result(Object.assign(ticket, { Status: LOGBOOK.submitted }))
  })
  cloud.post<{ Params: { id: string }; Body: { content: Tasks } }>(
    `${PATH}/UpdateTicketContent/:id`,
    { schema: bodyOf({ content: { type: 'object' } }) },
    ({ params, body, user }) => result(change(user, params.id, body.content)),
  )

  // Work without a connection

  cloud.post<{ Body: { SearchDate: string } }>(
    `${PATH}/DownloadOfflineTicket`,
    { schema: bodyOf({ SearchDate: TEXT }) },
    request =>
      result(
        onDay(request, request.body.SearchDate).map(ticket => ({
          TicketInfo: ticket,
          HierarchyList: treeOf(estate.hierarchy(ticket.CustomerId), ticket.AssetId, PANEL),
        })),
      ),
  )

  // Beginning has to come before the content, since change refuses a ticket that is not started.
  // An upload with both the executing status and content therefore works in one go; any other
  // status is passed over and moves nothing.
  function takeUpload(user: User, { ticketId, status, content }: Upload) {
    try {
      if (status === LOGBOOK.executing) begin(user, ticketId)
      if (content) change(user, ticketId, content)
      return { IsSuccess: true, Code: '0' }
    } catch (error) {
      // Only a refusal becomes an entry in the reply. Any other error is thrown on and ends the
      // whole batch.
      if (error instanceof Refusal) return { IsSuccess: false, Code: error.code }
      throw error
    }
  }

  // Uploads are taken in the order sent, with one result for each in the same position. A refused
  // one does not stop those after it.
  cloud.post<{ Body: readonly Upload[] }>(
    `${PATH}/UploadOfflineTicket`,
    {
      schema: {
        body: { type: 'array', minItems: 1, items: bodyOf({ ticketId: ID }).body },
      },
    },
    ({ body, user }) => result(body.map(upload => takeUpload(user, upload))),
  )
}
