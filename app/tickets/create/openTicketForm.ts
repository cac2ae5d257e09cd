import type { EditedTicket } from '@/app/tickets/data/formRecords'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import { ticketOfOlder } from './olderTicket'
import type { TicketFormEndings } from './TicketFormScreen'
import type { TicketSubject } from './ticketSubject'

const TicketFormScreen = lazyScreen(() => import('./TicketFormScreen'), 'TicketFormScreen')

type Inputs = TicketFormEndings & (TicketSubject | { readonly ticket: ServerTicket })

const isOlder = (ticket: EditedTicket | ServerTicket): ticket is ServerTicket => 'Id' in ticket

/**
 * Edits a work order, of the newer or the older service, or creates one: for an alarm, for a task of
 * a maintenance plan, or at a site.
 */
export function openTicketForm(navigation: Navigation, inputs: Inputs): void {
  const isEdit = 'ticket' in inputs
  const passProps =
    isEdit && isOlder(inputs.ticket) ? { ...inputs, ticket: ticketOfOlder(inputs.ticket) } : inputs
  const id = isEdit ? 'ticket_edit' : 'ticket_create'
  pushScene(navigation, { id, component: TicketFormScreen, passProps })
}
