import { listIn } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import { CHECK } from '@/modules/inventory-ticket/records/codes'
import {
  inventoryService,
  type NewDevice,
} from '@/modules/inventory-ticket/service/inventoryService'
import { session } from '@/modules/inventory-ticket/service/session'
import { ticketChanges } from '@/modules/inventory-ticket/service/ticketChanges'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { sureResult } from '@/modules/ticket-kit/service/sureResult'
import type { ApprovalWork } from './keptApprovals'

const [RETIREMENT, ELECTRICAL] = [14, 1]
const LOST = { assetPointCheckState: CHECK.lost, assetRemark: '', assetTags: [] }

/**
 * Puts the found devices into the ledger, and answers their ids there. With `isResumed`, an earlier run
 * of the app may have done so already.
 */
export const createDevices = ({ ticket, plan: { newDevices } }: ApprovalWork, isResumed: boolean) =>
  sureResult<readonly NewDevice[] | null>({
    key: `devices ${ticket.id}`,
    isResumed,
    send: () => inventoryService.createDevices(ticket, newDevices),
    async find() {
      const nodes = dataOf(await inventoryService.nodes()) ?? []
      const created = newDevices.flatMap(({ id, name, code }) => {
        const node = nodes.findLast(
          each =>
            sameId(each.parentId, ticket.objectId) && each.name === name && each.code === code,
        )
        return node ? { currentAssetId: id, newAssetId: String(node.id) } : []
      })
      return created.length === newDevices.length ? created : undefined
    },
  })

export function createScrapTicket(
  { ticket, plan, time }: ApprovalWork,
  isResumed: boolean,
): Promise<ApiResult> {
  const { id, objectId, objectType } = ticket
  const assets = plan.scrapped
  const body = {
    title: '',
    content: '',
    startTime: time,
    endTime: time,
    scrapTime: time,
    ticketType: RETIREMENT,
    sysClass: ELECTRICAL,
    objectId,
    objectType,
    assets,
  }
  return sureResult<unknown>({
    key: `scrap ${id}`,
    isResumed,
    send: () => inventoryService.createScrapTicket(body),
    async find() {
      const { userId } = session.current()
      const page = dataOf(await inventoryService.ticketsOf(assets.slice(0, 1), [RETIREMENT]))
      return listIn(page, 'list').find(
        ({ startTime, createUser }) => startTime === time && sameId(createUser, userId),
      )
    },
  })
}

/** Writes a device off. One that nobody has checked is booked as lost as well. */
export const writeOff = (
  ticketId: string,
  asset: InventoryAsset,
  { isLost, isResumed }: { readonly isLost: boolean; readonly isResumed: boolean },
) => [
  () => inventoryService.retire(asset.assetId),
  ...(isLost
    ? [
        () => ticketChanges.saveCheck(ticketId, asset.assetId, LOST, isResumed),
        () => inventoryService.reportDevice(asset, false),
      ]
    : []),
]
