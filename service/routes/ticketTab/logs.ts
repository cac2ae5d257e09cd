/*
 * Adds, edits and removes the logs that executors write on a ticket, and records each change in
 * the ticket's history with `note`. Editing and removing share `ownLog`, which finds the log and
 * checks its author. The functions change the ticket they are given, so a caller that needs all or
 * nothing passes a copy, as the upload of offline work does.
 */
import type { Estate } from '../../estate/estate'
import { newLogId } from '../../estate/tickets/ids'
import {
  asPerson,
  note,
  type StoredPicture,
  type Ticket,
  type TicketLog,
} from '../../estate/tickets/ticket'
import { EVENT, STATE } from '../../estate/tickets/ticketCodes'
import type { User } from '../../estate/users'
import { timeText } from '../../estate/workOrder'
import { need } from '../../feature'
import { FAULT, needExecutor } from './rights'

export type LogText = {
  readonly content: string
  readonly pictures: readonly StoredPicture[]
}

/**
 * Picks the known fields one by one. An offline log also carries an `operationType` and perhaps an
 * `id`, which must not reach the stored log or overwrite its own id.
 */
const textOf = ({ content, pictures }: LogText): LogText => ({
  content,
  pictures: pictures.map(({ key, name }) => ({ key, name })),
})

export function addLog(
  estate: Estate,
  ticket: Ticket,
  user: User,
  text: LogText,
  createTime = timeText(),
): void {
  needExecutor(user, ticket)
  // Work has to be started before it can be logged; all other states pass.
  need(ticket.ticketState !== STATE.toDo, ...FAULT.wrongState)
  const id = newLogId(estate, ticket.customerId)
  const log = { ...asPerson(user), id, ticketId: ticket.id, createTime, ...textOf(text) }
  // The latest log stands first.
  ticket.ticketLogs = [log, ...ticket.ticketLogs]
  note(ticket, user, EVENT.logAdded)
}

function ownLog(ticket: Ticket, user: User, id: string): TicketLog {
  needExecutor(user, ticket)
  const log = ticket.ticketLogs.find(held => held.id === id)
  // An unknown log counts as a changed state, since it may have been removed meanwhile.
  need(log, ...FAULT.wrongState)
  need(log.userId === user.id, ...FAULT.notYourLog)
  return log
}

export function editLog(ticket: Ticket, user: User, id: string, text: LogText): void {
  // Content and pictures are replaced in the log itself; its id, author and `createTime` stay.
  Object.assign(ownLog(ticket, user, id), textOf(text))
  note(ticket, user, EVENT.logEdited)
}

export function removeLog(ticket: Ticket, user: User, id: string): void {
  const log = ownLog(ticket, user, id)
  ticket.ticketLogs = ticket.ticketLogs.filter(held => held !== log)
  note(ticket, user, EVENT.logRemoved)
}
