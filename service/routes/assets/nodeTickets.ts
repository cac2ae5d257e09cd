/*
 * Gives a page of the work orders at a node and below it. findAsset checks the node, ordersAt
 * collects the orders, and the handler then filters by status, sorts and cuts the page, in that
 * order, so PageCount counts just the orders that match.
 */
import { bodyOf, ID, numberList } from '../../bodies'
import { orderRecord, type WorkOrder } from '../../estate/workOrder'
import type { Feature } from '../../feature'
import { result } from '../../replies'
import { PAGE, pageOf, type PageAsked } from '../tickets/pages'
import { findAsset } from './findAsset'
import { ordersAt } from './nodeReply'

type Asked = PageAsked & {
  readonly AssetId: number | string
  readonly TicketStatus: readonly number[]
  readonly Sort: Readonly<Partial<Record<keyof WorkOrder, 'ASC' | 'DESC'>>>
}

/** The work orders of a node. */
export const addNodeTickets: Feature = (cloud, estate) => {
  cloud.post<{ Body: Asked }>(
    '/qoxapi/api/tickets/searchall',
    {
      schema: bodyOf(
        { AssetId: ID, hierarchyId: ID, TicketStatus: numberList, Sort: { type: 'object' } },
        PAGE,
      ),
    },
    ({ body, user }) => {
      const orders = ordersAt(estate, findAsset(estate, user, body.AssetId)).filter(({ Status }) =>
        body.TicketStatus.includes(Status),
      )
      // The first entry of Sort decides and further ones are ignored; {} gives StartTime
      // ascending.
      const [field, order] = Object.entries(body.Sort)[0] ?? ['StartTime', 'ASC']
      const textOf = (each: WorkOrder) => String(each[field as keyof WorkOrder])
      // The filter above made a new array, so sorting in place leaves the estate's own order
      // alone.
      orders.sort((one, other) => textOf(one).localeCompare(textOf(other)))
      if (order === 'DESC') orders.reverse()
      const { items, pages } = pageOf(orders, body)
      return result({ Items: items.map(orderRecord), PageCount: pages })
    },
  )
}
