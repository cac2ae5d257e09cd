import type { JobFlow } from '../../estate/tickets/jobFlow'
import { note, type Ticket } from '../../estate/tickets/ticket'
import { EVENT, STATE } from '../../estate/tickets/ticketCodes'
import type { User } from '../../estate/users'
import { need, refuse } from '../../feature'
import { FAULT, needExecutor } from './rights'

/** The form itself: what the office has written, without what is filled in. */
const formOf = ({ id, mainItems }: JobFlow) =>
  JSON.stringify([
    id,
    mainItems.map(({ id: itemId, subItems }) => [
      itemId,
      subItems.map(({ name, tagId, valueType, typeValue }) => [name, tagId, valueType, typeValue]),
    ]),
  ])

/** The app sends the whole job back, also what it does not know. */
export function saveJob(ticket: Ticket, user: User, { id, name, mainItems }: JobFlow): void {
  needExecutor(user, ticket)
  const isUnderWay = [STATE.inProgress, STATE.rejected].some(state => state === ticket.ticketState)
  const held = ticket.extensionProperties?.jobFlow
  need(isUnderWay && held, ...FAULT.wrongState)
  if (formOf({ id, name, mainItems }) !== formOf(held)) {
    throw refuse(400, 'This is not the job of the ticket, or a part of it is missing.')
  }
  // Judgements are set as booleans, and stored as texts.
  const stored = mainItems.map(item => ({
    ...item,
    subItems: item.subItems.map(row => ({
      ...row,
      result: typeof row.result === 'boolean' ? String(row.result) : row.result,
    })),
  }))
  ticket.extensionProperties = {
    ...ticket.extensionProperties,
    jobFlow: { id, name, mainItems: stored },
  }
  note(ticket, user, EVENT.jobSaved)
}
