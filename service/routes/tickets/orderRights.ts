import type { Estate } from '../../estate/estate'
import { nodesHeldBy } from '../../estate/hierarchy'
import type { User } from '../../estate/users'
import { ORDER, type WorkOrder } from '../../estate/workOrder'
import { customerOfId, ordersOf } from '../../estate/workOrders'
import { need } from '../../feature'

/** Why the service refuses something about a work order; the app knows the codes. */
export const FAULT = {
  noRight: '040001307022',
  notYours: '050001251009',
  linkedToPlan: '050001251402',
  alreadyBegun: '050001251405',
  notItsExecutor: '050001251409',
  wrongStatus: '050001251410',
  alreadyAccepted: '050001251413',
  closed: '050001251415',
  deleted: '050001251500',
} as const

const RIGHTS = { execute: '2133', edit: '2135', approve: '10049' } as const

export const needRight = (user: User, right: keyof typeof RIGHTS) =>
  need(user.privileges.includes(RIGHTS[right]), FAULT.noRight)

export function needExecutor(user: User, order: WorkOrder): void {
  needRight(user, 'execute')
  need(
    order.Executors.some(({ UserId }) => UserId === user.id),
    FAULT.notItsExecutor,
  )
}

/** Logs, results and signatures belong to work that is under way. */
export function needUnderWay({ Status }: WorkOrder): void {
  need(Status === ORDER.executing || Status === ORDER.sentBack, FAULT.wrongStatus)
}

/** The work orders that a user may see at one customer, the next ones first. */
export function visibleOrders(estate: Estate, user: User, customerId: number): WorkOrder[] {
  const held = nodesHeldBy(user, estate.hierarchy(customerId))
  return ordersOf(estate, customerId)
    .filter(({ Assets }) => Assets.every(({ HierarchyId }) => held.has(HierarchyId)))
    .sort((one, other) => one.StartTime.localeCompare(other.StartTime))
}

export function findOrder(estate: Estate, user: User, ticketId: number | string): WorkOrder {
  const id = Number(ticketId)
  const order = ordersOf(estate, customerOfId(id)).find(({ Id }) => Id === id)
  need(order, FAULT.deleted)
  const isOurs = user.customers.includes(order.CustomerId)
  need(isOurs && visibleOrders(estate, user, order.CustomerId).includes(order), FAULT.notYours)
  return order
}
