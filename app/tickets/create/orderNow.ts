import { isRecord } from '@/app/core/common/json'
import { askService } from '@/app/core/net/askService'
import { askTicket } from '@/app/offline/serviceAnswers'
import { loadTicketById } from '@/app/tickets/data/actions/workOrderActions'
import type { EditedTicket } from '@/app/tickets/data/formRecords'
import { askOrder } from '@/app/tickets/detail/loadOrder'
import { ticketOfOlder } from './olderTicket'

/** The newer service's code for a ticket that it does not know. */
const GONE = '10010'

const askNewer = (id: EditedTicket['id']) =>
  askService<EditedTicket | null>('ticket/detail', { id })

/** The work order as its service holds it now. Rejects where there is no answer, or no such order. */
export async function orderNow({ id, isOlder }: EditedTicket): Promise<EditedTicket> {
  if (isOlder) return ticketOfOlder(await askOrder(id))
  const held = await askNewer(id)
  if (!held) throw new Error('The service has answered no work order.')
  return held
}

export async function isGone({ id, isOlder }: EditedTicket): Promise<boolean> {
  if (isOlder) {
    const held = await askTicket(loadTicketById(id).url)
    if (held === 'unreached') throw new Error('Nobody knows whether the work order is there.')
    return held === 'gone'
  }
  try {
    return (await askNewer(id)) === null
  } catch (failure) {
    if (isRecord(failure) && failure.code === GONE) return true
    throw failure
  }
}
