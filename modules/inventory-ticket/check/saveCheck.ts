import { CHECK } from '@/modules/inventory-ticket/records/codes'
import type { AssetTag } from '@/modules/inventory-ticket/records/assets'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { ticketChanges } from '@/modules/inventory-ticket/service/ticketChanges'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'

/** What the user has seen at the device. */
export type Finding = {
  readonly isThere: boolean
  /** Only of a device that is there. */
  readonly tags: readonly AssetTag[]
  readonly remark: string
}

/** The ledger hears first; without it, the stocktaking would say something else than the ledger. */
export async function saveCheck(
  { id }: InventoryTicket,
  device: InventoryAsset,
  { isThere, tags, remark }: Finding,
): Promise<ApiResult> {
  const report = await ticketChanges.reportDevice(device, isThere)
  if (report.code !== '0') return report
  return ticketChanges.saveCheck(id, device.assetId, {
    assetPointCheckState: isThere ? CHECK.found : CHECK.lost,
    assetRemark: remark,
    assetTags: isThere ? tags : [],
  })
}
