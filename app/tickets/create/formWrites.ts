import dayjs from 'dayjs'
import { recordsIn, type ApiCallAction } from '@/app/core/common/actions'
import { askService } from '@/app/core/net/askService'
import { SAVE_PATIENCE } from '@/app/core/net/inTime'
import { isFound } from '@/app/core/net/sureWrite'
import { TICKET_TYPE } from '@/app/offline/records/ticketRecords'
import { createTicket, deleteTicket } from '@/app/tickets/data/actions/formActions'
import type { ChangedTicket, EditedTicket, NewTicket } from '@/app/tickets/data/formRecords'
import { changedParts, writtenIn } from './formEdits'
import { startOfEdit } from './formStart'
import { ticketOfOlder } from './olderTicket'
import { isGone } from './orderNow'
import { plannedOrdersAt } from './plannedOrders'
import { estimateOf } from './timeEstimate'

// Where the answer to the form gets lost, the service tells whether it was done

type Page = { readonly list?: readonly EditedTicket[] | null } | null

const isSameTime = (one?: string, other?: string) => dayjs(one).isSame(other, 'minute')

const isAs =
  (body: NewTicket) =>
  ({ title, content, startTime, endTime }: EditedTicket): boolean =>
    title === body.title &&
    content === body.content &&
    isSameTime(startTime, body.startTime) &&
    isSameTime(endTime, body.endTime)

/** The work orders for the same alarm, or else at the same asset. */
async function ordersLike(body: NewTicket): Promise<readonly EditedTicket[]> {
  const { ticketType, customerId, ownerId, assets } = body
  if (ticketType === TICKET_TYPE.planned) {
    // The older service has these.
    return (await plannedOrdersAt(assets[0]!.assetId)).map(ticketOfOlder)
  }
  const about = ownerId
    ? { owners: [{ ownerType: ticketType, ownerId }] }
    : { assets: assets.slice(0, 1).map(({ assetId, assetType }) => ({ assetId, assetType })) }
  const page = { pageNo: 1, pageSize: 999, ticketTypes: [String(ticketType)], customerId }
  return recordsIn(await askService<Page>('ticket/pageList', { ...page, ...about }), 'list')
}

/** The form's fields as the order fills them. */
function writtenOf(order: Omit<EditedTicket, 'id'>) {
  const ticket = { ...order, id: '' }
  return writtenIn(startOfEdit(ticket, []), estimateOf(ticket))
}

/** `before` are the forms of earlier tries, which can differ in the people, the assets and the files alone. */
async function findCreated(
  body: NewTicket,
  before: readonly NewTicket[] = [],
): Promise<EditedTicket | undefined> {
  const orders = (await ordersLike(body)).filter(isAs(body))
  return orders.find(made => {
    const isStill = (then: NewTicket) => changedParts(writtenOf(then), writtenOf(made)).length === 0
    return isStill(body) || !before.some(isStill)
  })
}

/** Whether the order was made as it was sent last. */
export const isCreated = (last: NewTicket, before: readonly NewTicket[]): Promise<boolean> =>
  isFound(() => findCreated(last, before), SAVE_PATIENCE)

/** Whether the alarm has a work order by now. Where nobody says so in time, it gets this one. */
export const hasOrderByNow = async (body: NewTicket): Promise<boolean> =>
  Boolean(body.ownerId) && isFound(async () => (await ordersLike(body))[0])

export type NewOrder = {
  /** Names the new order: the same at each try to save it. */
  readonly work: string
  readonly body: NewTicket
  /** The forms in which it was sent before. */
  readonly before: readonly NewTicket[]
  /** Those of them that an earlier run of the app has sent. */
  readonly sentThen: readonly NewTicket[]
  /** The body that changes an order from an earlier try into what the user wants now. */
  readonly changeOf: (made: EditedTicket) => ChangedTicket | NewTicket
  /** Called when no answer has come: the order may exist all the same. */
  readonly onDoubt: () => void
}

export const createOrder = ({ work, body, sentThen, ...order }: NewOrder): ApiCallAction => ({
  ...createTicket(body),
  work,
  find() {
    order.onDoubt()
    return findCreated(body, order.before)
  },
  amend: (made: EditedTicket) => askService('ticket/update', order.changeOf(made)),
  isResumed: sentThen.length > 0,
  sentThen: sentThen.map(then => () => findCreated(then)),
})

export const removeTicket = (ticket: EditedTicket): ApiCallAction => ({
  ...deleteTicket(ticket.id),
  find: async () => (await isGone(ticket)) || undefined,
})
