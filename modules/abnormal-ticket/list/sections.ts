import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { stateLabel } from '@/modules/ticket-kit/texts/labels'

export type TicketSection = {
  readonly state: number
  readonly title: string
  readonly tickets: readonly AbnormalTicket[]
}

/** The tickets by their state. Sections and tickets keep the order in which they came. */
export function sectionsOf(tickets: readonly AbnormalTicket[]): readonly TicketSection[] {
  const byState = new Map<number, AbnormalTicket[]>()
  for (const ticket of tickets) {
    const state = ticket.ticketState ?? 0
    const held = byState.get(state)
    if (held) held.push(ticket)
    else byState.set(state, [ticket])
  }
  return [...byState].map(([state, held]) => ({
    state,
    // The service may know a state that this app does not.
    title: stateLabel(state) || String(state),
    tickets: held,
  }))
}
