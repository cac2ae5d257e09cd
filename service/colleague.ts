/*
 * Changes a ticket in the estate as if another person had done it. The ticket's id leads to its
 * customer, and that to the list of tickets and to the manager who acts as the colleague. Apart
 * from deletion, each deed sets some fields and then notes the event under the colleague's name.
 */
import type { Estate } from './estate/estate'
import { executorsAt, managerAmong } from './estate/people'
import { asPerson, note, type Ticket } from './estate/tickets/ticket'
import { EVENT, STATE } from './estate/tickets/ticketCodes'
import { customerOfTicket, newLogId } from './estate/tickets/ids'
import { ticketsOf } from './estate/tickets/tickets'
import { timeText } from './estate/workOrder'
import { refuse } from './feature'

/**
 * Each of these deeds only moves the ticket to a new state: first the state, then the event to
 * note.
 */
const STEPS = {
  start: [STATE.inProgress, EVENT.started],
  submit: [STATE.submitted, EVENT.submitted],
  reject: [STATE.rejected, EVENT.rejected],
  accept: [STATE.completed, EVENT.accepted],
  ignore: [STATE.ignored, EVENT.ignored],
} as const

/**
 * The names double as the button values on the colleague page. One that has no case of its own in
 * `colleagueDoes` needs an entry in `STEPS`.
 */
export const DEEDS = [
  'start',
  'log',
  'time',
  'submit',
  'reject',
  'accept',
  'ignore',
  'delete',
] as const
export type ColleagueOrder = {
  /** The id of the ticket. */
  readonly ticket: string
  readonly does: (typeof DEEDS)[number]
}

/** Somebody else changes a ticket while the user of the app is on it, or without a connection. */
export function colleagueDoes(estate: Estate, { ticket: id, does }: ColleagueOrder): void {
  const tickets = ticketsOf(estate, customerOfTicket(id))
  const ticket = tickets.find(held => held.id === id)
  if (!ticket) throw refuse(404, 'There is no such ticket.')
  const colleague = managerAmong(executorsAt(estate.users, ticket.customerId))
  const change = (event: Parameters<typeof note>[2], fields: Partial<Ticket>) => {
    Object.assign(ticket, fields)
    note(ticket, colleague, event, does === 'reject' ? '请补充现场照片。' : null)
  }

  switch (does) {
    case 'delete':
      // The list is changed in place, and no event is noted, as the ticket is gone.
      return void tickets.splice(tickets.indexOf(ticket), 1)
    case 'time':
      // The day stays and only the time moves: an end at 2030-05-06 18:00:00 becomes 2030-05-06
      // 23:30:00.
      return change(EVENT.updated, { endTime: `${ticket.endTime.slice(0, 10)} 23:30:00` })
    case 'log': {
      const log = {
        ...asPerson(colleague),
        id: newLogId(estate, ticket.customerId),
        ticketId: id,
        content: '我已到现场核实，备件在库房。',
        pictures: [],
        createTime: timeText(),
      }
      return change(EVENT.logAdded, { ticketLogs: [log, ...ticket.ticketLogs] })
    }
    default: {
      const [ticketState, event] = STEPS[does]
      return change(event, { ticketState })
    }
  }
}
