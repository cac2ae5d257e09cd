import { checkOf, tagsOf } from '@/modules/inventory-ticket/records/assets'
import { CHECK } from '@/modules/inventory-ticket/records/codes'
import type { DeviceDraft, InventoryAsset } from '@/modules/inventory-ticket/records/records'

/** What can follow by itself from an approval, in the order in which it is offered. */
export const OPTIONS = [
  ['addGained', 'lang_ticket_detail_submit_check1'],
  ['scrapOpen', 'lang_ticket_detail_submit_check2'],
  ['scrapLost', 'lang_ticket_detail_submit_check3'],
  ['scrapMarked', 'lang_ticket_detail_submit_check5'],
] as const
export type ApprovalOption = (typeof OPTIONS)[number][0]

export type ApprovalPlan = {
  /** Nobody has checked them, and they are booked as lost. */
  readonly lostIds: readonly string[]
  /** All that is written off, the lost ones included. */
  readonly scrapped: readonly InventoryAsset[]
  /** Each with the id that it has in the stocktaking. */
  readonly newDevices: readonly (DeviceDraft & { readonly id: string })[]
}

const asLost = (asset: InventoryAsset): InventoryAsset => ({
  ...asset,
  extensionProperties: { ...asset.extensionProperties, assetPointCheckState: CHECK.lost },
})

/** Each device is written off once, whichever reasons there are. */
export function approvalPlan(
  assets: readonly InventoryAsset[],
  chosen: ReadonlySet<ApprovalOption>,
): ApprovalPlan {
  const isBookedAsLost = (asset: InventoryAsset) =>
    chosen.has('scrapOpen') && checkOf(asset) === CHECK.open
  const isScrapped = (asset: InventoryAsset) =>
    isBookedAsLost(asset) ||
    (chosen.has('scrapLost') && checkOf(asset) === CHECK.lost) ||
    (chosen.has('scrapMarked') && tagsOf(asset).includes('Marked'))
  const gained = chosen.has('addGained')
    ? assets.filter(asset => checkOf(asset) === CHECK.gained)
    : []
  return {
    lostIds: assets.filter(isBookedAsLost).map(({ assetId }) => assetId),
    scrapped: assets
      .filter(isScrapped)
      .map(asset => (isBookedAsLost(asset) ? asLost(asset) : asset)),
    newDevices: gained.flatMap(({ assetId, extensionProperties }) => {
      const draft = extensionProperties?.assetInitData
      return draft ? [{ ...draft, id: assetId }] : []
    }),
  }
}
