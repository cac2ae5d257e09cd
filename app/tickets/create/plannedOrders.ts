import dayjs from 'dayjs'
import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { defaultFetch } from '@/app/core/net/networkClient'
import type { PlanOfTicket } from '@/app/tickets/data/formRecords'
import { TICKET_TYPE, type ServerTicket } from '@/app/offline/records/ticketRecords'

const EVERY_STATUS = [1, 2, 3, 4, 5, 6, 7, 9]

type Page = { readonly Items?: readonly ServerTicket[] | null } | null

/** The work orders for planned maintenance of an asset, whatever has become of them. */
export async function plannedOrdersAt(assetId: Id): Promise<readonly ServerTicket[]> {
  const page = await defaultFetch<Page>({
    url: '/qoxapi/api/tickets/searchall',
    verb: 'post',
    body: {
      TicketStatus: EVERY_STATUS,
      CurrentPage: 1,
      ItemsPerPage: 999,
      AssetId: assetId,
      hierarchyId: assetId,
      Sort: { StartTime: 'DESC' },
    },
  })
  return recordsIn(page, 'Items').filter(({ TicketType }) => TicketType === TICKET_TYPE.planned)
}

const assetsIn = (assets?: readonly { readonly HierarchyId: Id }[] | null) =>
  String(assets?.map(({ HierarchyId }) => String(HierarchyId)).sort())

/**
 * Was the order made for the plan's task of this time? Nothing in it names the task. Its creator may
 * have added to the text, but not changed the assets.
 */
export const isForTask = (
  { Assets, Content = '', StartTime }: ServerTicket,
  plan: PlanOfTicket,
  time: string,
): boolean =>
  dayjs(StartTime).isSame(time, 'day') &&
  Content.includes(plan.Content ?? '') &&
  assetsIn(Assets) === assetsIn(plan.AssetMaintains)
