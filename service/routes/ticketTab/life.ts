import { note, type Ticket } from '../../estate/tickets/ticket'
import { EVENT, STATE } from '../../estate/tickets/ticketCodes'
import type { User } from '../../estate/users'
import { need } from '../../feature'
import { FAULT, needExecutor, needRight } from './rights'

const { toDo, inProgress, submitted, rejected, completed, ignored } = STATE
const OPEN = [toDo, inProgress, submitted, rejected]

/**
 * `from` holds for who has the ticket before them. Work without a connection was done on an older
 * state: `over` are the states that it may replace, when the user says so.
 */
const STEPS = {
  start: { from: [toDo], over: OPEN, to: inProgress, event: EVENT.started },
  submit: {
    from: [inProgress, rejected],
    over: [inProgress, submitted, rejected],
    to: submitted,
    event: EVENT.submitted,
  },
  accept: { from: [submitted], over: [submitted, rejected], to: completed, event: EVENT.accepted },
  ignore: { from: [toDo], over: OPEN, to: ignored, event: EVENT.ignored },
} as const
export type Step = keyof typeof STEPS

export function take(ticket: Ticket, user: User, step: Step, isLate = false): void {
  const { from, over, to, event } = STEPS[step]
  if (step === 'accept') needRight(user, ticket.ticketType, 'manage')
  else needExecutor(user, ticket)
  const states: readonly number[] = isLate ? over : from
  need(states.includes(ticket.ticketState), ...FAULT.wrongState)
  ticket.ticketState = to
  note(ticket, user, event)
}
