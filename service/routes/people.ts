/*
 * These routes tell who can execute work at the customers a request concerns, and one of them adds
 * how much work each person has. The customers are settled first, with ownCustomer for a customer
 * named in the request or customersAsked otherwise. executorsOf then turns them into one list of
 * users without repeats. The workload route also goes through tickets and work orders twice, once
 * for begun work and once for waiting work, and joins the counts by user id.
 */
import { bodyOf, ID, NUMBER, numberList } from '../bodies'
import { customerOfNode } from '../estate/hierarchy'
import { executorsAt, MAY } from '../estate/people'
import { asPerson } from '../estate/tickets/ticket'
import { STATE } from '../estate/tickets/ticketCodes'
import { ticketsOf } from '../estate/tickets/tickets'
import { ORDER } from '../estate/workOrder'
import { ordersOf } from '../estate/workOrders'
import { customersAsked, ownCustomer, type Feature } from '../feature'
import { answer, result } from '../replies'

/** Who can be chosen to execute work, and how much they have to do. */
export const peopleRoutes: Feature = (cloud, estate) => {
  // A Set compares objects by identity, so a user who serves two customers is listed once as long
  // as executorsAt hands out the same objects. Without a right, undefined is passed on.
  const executorsOf = (customerIds: readonly number[], right?: string) => [
    ...new Set(customerIds.flatMap(id => executorsAt(estate.users, id, right))),
  ]

  /** How many tickets and work orders in these states each user has. */
  function countByUser(customerIds: readonly number[], state: number, status: number) {
    // Users without matching work get no entry, so a caller must read a missing id as 0.
    const counts = new Map<number, number>()
    const add = (id: number) => void counts.set(id, (counts.get(id) ?? 0) + 1)
    for (const customerId of customerIds) {
      // Tickets and work orders have their own state codes and field names, hence the two
      // parameters, but they share one counter. Someone on two matching tickets and one matching
      // order counts 3, and work with two executors counts once for each of them.
      for (const { ticketState, executors } of ticketsOf(estate, customerId))
        if (ticketState === state) executors.forEach(({ userId }) => add(userId))
      for (const { Status, Executors } of ordersOf(estate, customerId))
        if (Status === status) Executors.forEach(({ UserId }) => add(UserId))
    }
    return counts
  }

  cloud.get<{ Querystring: { hierarchyIds?: string } }>(
    '/bff/zt/rest/ticket/edit/spotExecutors',
    request => {
      // Splitting an empty text gives one empty piece, which Number would turn into node 0. The
      // filter drops such pieces, so "12,,13" gives two ids and no ids at all leads to
      // customersAsked.
      const ids = (request.query.hierarchyIds ?? '').split(',').filter(Boolean)
      const customerIds = ids.length
        ? ids.map(id => ownCustomer(request.user, customerOfNode(Number(id))))
        : customersAsked(request)
      return answer(executorsOf(customerIds).map(asPerson))
    },
  )

  cloud.post<{ Body: { customerId: number | string } }>(
    '/bff/zt/rest/ticket/inventory/executors',
    { schema: bodyOf({ customerId: ID, privilegeCode: { enum: [MAY.execute] } }) },
    ({ body, user }) => answer(executorsOf([ownCustomer(user, body.customerId)]).map(asPerson)),
  )

  cloud.post<{ Body: { hierarchyId: number; privilegeCode: number } }>(
    '/bff/zt/rest/ticket/inventory/editExecutors',
    { schema: bodyOf({ hierarchyId: NUMBER, privilegeCode: NUMBER }) },
    ({ body, user }) => {
      const customerId = ownCustomer(user, customerOfNode(body.hierarchyId))
      // The code comes as a number, but executorsAt takes a right as text.
      return answer(executorsOf([customerId], String(body.privilegeCode)).map(asPerson))
    },
  )

  cloud.post<{ Body: { userIds: readonly number[] } }>(
    '/bff/zt/rest/ticket/executorDetailList',
    { schema: bodyOf({ userIds: numberList }) },
    request => {
      const customerIds = customersAsked(request)
      // An empty list asks for everyone who may execute. Otherwise ids that are not among the
      // executors of these customers drop out without an error.
      const userIds = new Set(request.body.userIds)
      // Tickets and orders pair up by meaning: in progress with executing here, to do with not
      // started below.
      const begun = countByUser(customerIds, STATE.inProgress, ORDER.executing)
      const waiting = countByUser(customerIds, STATE.toDo, ORDER.notStarted)
      // The detail of a work order names nobody, and offers whoever may execute it.
      const asked = executorsOf(customerIds).filter(({ id }) => !userIds.size || userIds.has(id))
      return answer(
        asked.map(user => ({
          ...asPerson(user),
          inProcessTicketCount: begun.get(user.id) ?? 0,
          notStartedTicketCount: waiting.get(user.id) ?? 0,
        })),
      )
    },
  )

  cloud.get<{ Params: { customerId: string } }>(
    '/qoxapi/api/tickets/users/:customerId/:from/:to',
    ({ params, user }) => {
      const people = executorsOf([ownCustomer(user, params.customerId)])
      return result(people.map(({ id, realName }) => ({ Id: id, RealName: realName })))
    },
  )
}
