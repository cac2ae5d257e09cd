/*
 * Decides who may see and change a ticket, and holds the faults with which the ticket routes
 * refuse. A right is looked up by ticket type, while visibility also depends on the customer and
 * on the nodes the user holds. `findTicket` joins these checks for a single ticket and returns the
 * stored object itself, so what callers change on it is changed in the estate.
 */
import type { Estate } from '../../estate/estate'
import { nodesHeldBy } from '../../estate/hierarchy'
import { MAY, MAY_LEDGER } from '../../estate/people'
import { customerOfTicket } from '../../estate/tickets/ids'
import type { Ticket } from '../../estate/tickets/ticket'
import { isAssetTicket, TAB_TYPES } from '../../estate/tickets/ticketCodes'
import { ticketsOf } from '../../estate/tickets/tickets'
import type { User } from '../../estate/users'
import { need, NO_RIGHT } from '../../feature'

/** Why the service refuses something about a ticket: the code, and what the user reads. */
export const FAULT = {
  noRight: NO_RIGHT,
  gone: ['10010', '该工单不存在'],
  wrongState: ['10020', '工单状态已变化，请刷新后重试'],
  notItsExecutor: ['10021', '您不是该工单的执行人'],
  notYourLog: ['10022', '只能修改或删除自己的日志'],
  takenAlready: ['10023', '该操作已提交，请勿重复提交'],
} as const

type Right = keyof typeof MAY

/**
 * Asset tickets have their own set of privilege codes. One of the rights passed in is enough.
 */
const hasRight = (user: User, ticketType: number, rights: readonly Right[]) => {
  const codes = isAssetTicket(ticketType) ? MAY_LEDGER : MAY
  return rights.some(right => user.privileges.includes(codes[right]))
}

export const needRight = (user: User, ticketType: number, ...rights: readonly Right[]) =>
  need(hasRight(user, ticketType, rights), ...FAULT.noRight)

/**
 * Two conditions hold together: the right to execute this type, and a place among the ticket's
 * executors.
 */
export function needExecutor(user: User, { executors, ticketType }: Ticket): void {
  needRight(user, ticketType, 'execute')
  need(
    executors.some(({ userId }) => userId === user.id),
    ...FAULT.notItsExecutor,
  )
}

const ANY = ['read', 'execute', 'manage'] as const

/** Of these types, or else of the ticket tab's, what a user may see at some customers. */
export function visibleTickets(
  estate: Estate,
  user: User,
  customerIds: readonly number[],
  types: readonly number[],
): Ticket[] {
  // An empty list means that no type was named.
  const asked = types.length ? types : TAB_TYPES
  need(
    asked.some(type => hasRight(user, type, ANY)),
    ...FAULT.noRight,
  )
  return customerIds.flatMap(customerId => {
    // `objectId` is text on the ticket, while the nodes held are looked up by number.
    const held = nodesHeldBy(user, estate.hierarchy(customerId))
    return ticketsOf(estate, customerId).filter(
      ({ ticketType, objectId }) => asked.includes(ticketType) && held.has(Number(objectId)),
    )
  })
}

export function findTicket(estate: Estate, user: User, id: string): Ticket {
  const customerId = customerOfTicket(id)
  // The customer is derived from the id, so just that customer's tickets are searched. An unknown
  // id is answered as gone before any right is looked at.
  const ticket = ticketsOf(estate, customerId).find(held => held.id === id)
  need(ticket, ...FAULT.gone)
  need(user.customers.includes(customerId), ...FAULT.noRight)
  // Asks for the ticket's own type, so the list rule and the rule for one ticket cannot drift
  // apart. The check below compares by identity, and works because filtering keeps the same ticket
  // objects.
  const seen = visibleTickets(estate, user, [customerId], [ticket.ticketType])
  need(seen.includes(ticket), ...FAULT.noRight)
  return ticket
}
