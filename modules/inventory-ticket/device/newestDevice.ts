import { recordsIn } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { inTime } from '@/app/core/net/inTime'
import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import { inventoryService } from '@/modules/inventory-ticket/service/inventoryService'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'

/** A recorded device as the service has it now: others work on the same stocktaking. */
export async function newestOf(ticketId: string, device: InventoryAsset): Promise<InventoryAsset> {
  const ticket = dataOf(await inTime(inventoryService.detail(ticketId)))
  const isSame = ({ assetId }: InventoryAsset) => sameId(assetId, device.assetId)
  return recordsIn(ticket, 'assets').find(isSame) ?? device
}
