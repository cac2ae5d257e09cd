import type { Estate } from '../../estate/estate'
import { nodesHeldBy } from '../../estate/hierarchy'
import { MAY } from '../../estate/people'
import type { Ticket } from '../../estate/tickets/ticket'
import { customerOfTicket, ticketsOf } from '../../estate/tickets/tickets'
import type { User } from '../../estate/users'
import { need } from '../../feature'

/** Why the service refuses something about a ticket: the code, and what the user reads. */
export const FAULT = {
  noRight: ['8', '您没有这一项的操作权限，请联系系统管理员'],
  gone: ['10010', '该工单不存在'],
  wrongState: ['10020', '工单状态已变化，请刷新后重试'],
  notItsExecutor: ['10021', '您不是该工单的执行人'],
  notYourLog: ['10022', '只能修改或删除自己的日志'],
  takenAlready: ['10023', '该操作已提交，请勿重复提交'],
} as const

export const needRight = (user: User, ...rights: readonly (keyof typeof MAY)[]) =>
  need(
    rights.some(right => user.privileges.includes(MAY[right])),
    ...FAULT.noRight,
  )

export function needExecutor(user: User, { executors }: Ticket): void {
  needRight(user, 'execute')
  need(
    executors.some(({ userId }) => userId === user.id),
    ...FAULT.notItsExecutor,
  )
}

/** The tickets that a user may see at one customer. */
export function visibleTickets(estate: Estate, user: User, customerId: number): Ticket[] {
  needRight(user, 'read', 'execute', 'manage')
  const held = nodesHeldBy(user, estate.hierarchy(customerId))
  return ticketsOf(estate, customerId).filter(({ objectId }) => held.has(Number(objectId)))
}

export function findTicket(estate: Estate, user: User, id: string): Ticket {
  const customerId = customerOfTicket(id)
  const ticket = ticketsOf(estate, customerId).find(held => held.id === id)
  need(ticket, ...FAULT.gone)
  need(user.customers.includes(customerId), ...FAULT.noRight)
  need(visibleTickets(estate, user, customerId).includes(ticket), ...FAULT.noRight)
  return ticket
}
