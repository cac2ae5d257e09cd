/*
 * Applies a batch of changes made offline to one ticket. The operations run in order on a copy,
 * each checked against the state the one before it left. The copy is written back after the last
 * has passed, so a refusal on the way leaves the stored ticket as it was.
 */
import type { Estate } from '../../estate/estate'
import type { Ticket } from '../../estate/tickets/ticket'
import type { User } from '../../estate/users'
import { need, refuse } from '../../feature'
import { take } from './life'
import { addLog, editLog, removeLog, type LogText } from './logs'
import { FAULT, findTicket } from './rights'

/** One change that was made without a connection. */
export type SyncOperation = {
  readonly userId: number
  readonly ticketId: string
  readonly operationType: 1 | 2 | 4 | 5 | 6
  /**
   * Becomes the `createTime` of an added log; the steps do not use it.
   */
  readonly operationTime: string
  readonly ticketLog?: LogText & { readonly operationType: 1 | 2 | 3; readonly id?: string }
}

const STEPS = { 1: 'start', 2: 'submit', 4: 'accept', 6: 'ignore' } as const

function apply(estate: Estate, ticket: Ticket, user: User, operation: SyncOperation): void {
  const { operationType, operationTime, ticketLog: log } = operation
  // `true` marks the step as late, which lets it replace the wider set of states in `over`. Type 5
  // is a change to a log and has no entry in `STEPS`.
  if (operationType !== 5) return take(ticket, user, STEPS[operationType], true)
  if (!log) throw refuse(400, 'The log is missing.')
  if (log.operationType === 1) return addLog(estate, ticket, user, log, operationTime)
  const { id = '' } = log
  return log.operationType === 2 ? editLog(ticket, user, id, log) : removeLog(ticket, user, id)
}

/** Takes all operations of one ticket, or none of them; and none of them twice. */
export function createSync(estate: Estate) {
  const taken = new Set<string>()

  return (user: User, operations: readonly SyncOperation[]): void => {
    // The first operation names the ticket, so the list must not be empty.
    const ticket = findTicket(estate, user, operations[0]!.ticketId)
    const changed = structuredClone(ticket)
    // The whole operation is its own key: the same step at another time is a different one.
    const keys = operations.map(operation => JSON.stringify(operation))
    for (const [index, operation] of operations.entries()) {
      const isTheirs = operation.ticketId === ticket.id && operation.userId === user.id
      if (!isTheirs) throw refuse(400, 'One upload holds the work of one user on one ticket.')
      need(!taken.has(keys[index]!), ...FAULT.takenAlready)
      apply(estate, changed, user, operation)
    }
    // Marked after the loop, so that a refused upload can be sent again.
    for (const key of keys) taken.add(key)
    // Copied into the stored object, since the estate's list goes on holding that one.
    Object.assign(ticket, changed)
  }
}
