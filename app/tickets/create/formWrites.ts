import dayjs from 'dayjs'
import { listIn, type ApiCallAction } from '@/app/core/common/actions'
import { isRecord } from '@/app/core/common/json'
import { askService } from '@/app/core/net/askService'
import { createTicket, deleteTicket } from '@/app/tickets/data/actions/formActions'
import { loadTicketById } from '@/app/tickets/data/actions/workOrderActions'
import type { ChangedTicket, EditedTicket, NewTicket } from '@/app/tickets/data/formRecords'
import { askTicket } from '@/app/offline/serviceAnswers'
import { TICKET_TYPE } from '@/app/offline/records/ticketRecords'
import { ticketOfOlder } from './olderTicket'
import { plannedOrdersAt } from './plannedOrders'

// Where the answer to the form gets lost, the service tells whether it was done

type Held = Pick<EditedTicket, 'title' | 'content' | 'startTime' | 'endTime'>
type Page = { readonly list?: readonly Held[] | null } | null

const isSameTime = (one?: string, other?: string) => dayjs(one).isSame(other, 'minute')

const isAs =
  (body: NewTicket) =>
  ({ title, content, startTime, endTime }: Held): boolean =>
    title === body.title &&
    content === body.content &&
    isSameTime(startTime, body.startTime) &&
    isSameTime(endTime, body.endTime)

async function findCreated(body: NewTicket): Promise<Held | undefined> {
  const { ticketType, customerId, ownerId, assets } = body
  if (ticketType === TICKET_TYPE.planned) {
    // The older service has these.
    return (await plannedOrdersAt(assets[0]!.assetId)).map(ticketOfOlder).find(isAs(body))
  }
  const about = ownerId
    ? { owners: [{ ownerType: ticketType, ownerId }] }
    : { assets: assets.slice(0, 1).map(({ assetId, assetType }) => ({ assetId, assetType })) }
  const page = { pageNo: 1, pageSize: 999, ticketTypes: [String(ticketType)], customerId }
  return listIn(await askService<Page>('ticket/pageList', { ...page, ...about }), 'list').find(
    isAs(body),
  )
}

/** Creates the work order, or changes the one whose id the body holds. */
export const sendTicket = (body: NewTicket | ChangedTicket): ApiCallAction =>
  'id' in body
    ? // To write the same once more changes nothing.
      createTicket(body, true)
    : { ...createTicket(body), find: () => findCreated(body) }

/** The newer service's code for a ticket that it does not know. */
const GONE = '10010'

async function isGone({ id, isOlder }: EditedTicket): Promise<boolean> {
  if (isOlder) {
    const held = await askTicket(loadTicketById(id).url)
    if (held === 'unreached') throw new Error('Nobody knows whether the work order is there.')
    return held === 'gone'
  }
  try {
    return (await askService('ticket/detail', { id })) === null
  } catch (failure) {
    if (isRecord(failure) && failure.code === GONE) return true
    throw failure
  }
}

export const removeTicket = (ticket: EditedTicket): ApiCallAction => ({
  ...deleteTicket(ticket.id),
  find: async () => (await isGone(ticket)) || undefined,
})
