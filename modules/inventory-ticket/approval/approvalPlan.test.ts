import { CHECK } from '@/modules/inventory-ticket/records/codes'
import type { AssetCheck, InventoryAsset } from '@/modules/inventory-ticket/records/records'
import { approvalPlan, type ApprovalOption } from './approvalPlan'

const asset = (assetId: string, check?: AssetCheck): InventoryAsset => ({
  assetId,
  extensionProperties: check,
})
const { open, found, lost, gained } = CHECK
const ASSETS = [
  asset('new'),
  asset('open', { assetPointCheckState: open, assetTags: ['Marked'] }),
  asset('found', { assetPointCheckState: found, assetTags: ['Fault'] }),
  asset('marked', { assetPointCheckState: found, assetTags: ['Fault', 'Marked'] }),
  asset('lost', { assetPointCheckState: lost, assetTags: ['待清理资产'] }),
  asset('gained', { assetPointCheckState: gained, assetInitData: { name: 'Meter' } }),
  asset('bare', { assetPointCheckState: gained }),
]

test.each<[ApprovalOption[], string, string, string]>([
  [[], '', '', ''],
  [['addGained'], '', '', 'gained'],
  [['scrapOpen'], 'new open', 'new open', ''],
  [['scrapLost'], '', 'lost', ''],
  [['scrapMarked'], '', 'open marked lost', ''],
  [['scrapOpen', 'scrapLost', 'scrapMarked'], 'new open', 'new open marked lost', ''],
])('with %j chosen', (chosen, lostIds, scrapped, created) => {
  const before = JSON.stringify(ASSETS)
  const plan = approvalPlan(ASSETS, new Set(chosen))
  const ids = plan.scrapped.map(({ assetId }) => assetId)
  expect(plan.lostIds.join(' ')).toBe(lostIds)
  expect(ids.join(' ')).toBe(scrapped)
  expect(plan.newDevices.map(({ id }) => id).join(' ')).toBe(created)
  expect(JSON.stringify(ASSETS)).toBe(before)
})

test('what is booked as lost goes so to the scrap ticket', () => {
  const [written] = approvalPlan(ASSETS, new Set(['scrapOpen'])).scrapped
  expect(written!.extensionProperties).toEqual({ assetPointCheckState: lost })
})
