import { recordsIn, recordsOf } from '@/app/core/common/actions'
import { isRecord, parseJson } from '@/app/core/common/json'
import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import { CHECK } from './codes'
import type { InventoryAsset, InventoryTicket } from './records'

type Assets = readonly InventoryAsset[]

/** One of `CHECK`. */
export const checkOf = ({ extensionProperties }: InventoryAsset): number =>
  extensionProperties?.assetPointCheckState || CHECK.open

export const countChecked = (assets: Assets | null | undefined, state: number): number =>
  recordsOf<InventoryAsset>(assets).filter(asset => checkOf(asset) === state).length

/** The first picture of a list that is kept as JSON text. */
function pictureIn(text?: string | null): TicketPicture | undefined {
  const list = parseJson(text ?? '')
  const first: unknown = Array.isArray(list) ? list[0] : undefined
  return isRecord(first) && typeof first.key === 'string' && first.key ? first : undefined
}

/** The photo of this stocktaking, or else the one in the ledger. */
export const pictureOf = ({ extensionProperties, logo }: InventoryAsset) =>
  pictureIn(extensionProperties?.assetLogo) ?? pictureIn(logo)

export const numberOf = ({ code, extensionProperties }: InventoryAsset): string =>
  code || extensionProperties?.assetCode || ''

/** What can be said of a device that is there; older results say it as it was shown. */
const TAGS = [
  ['Fault', '故障资产'],
  ['Marked', '待清理资产'],
] as const
export type AssetTag = (typeof TAGS)[number][0]

export const tagsOf = ({ extensionProperties }: InventoryAsset): readonly AssetTag[] =>
  TAGS.filter(names => names.some(name => extensionProperties?.assetTags?.includes(name))).map(
    ([tag]) => tag,
  )

/** A ticket as it enters: one `null` in its lists would blank the whole page. */
export const withRecords = (ticket: InventoryTicket): InventoryTicket => ({
  ...ticket,
  assets: recordsIn(ticket, 'assets'),
  executors: recordsIn(ticket, 'executors'),
  ticketOperateLogs: recordsIn(ticket, 'ticketOperateLogs'),
})

/** What the ledger says of a device. */
export type DeviceRecord = { readonly deviceId: string }

/** Adds what the ledger says of the devices; the results of the stocktaking stay. */
export function withDevices(assets: Assets, devices: readonly DeviceRecord[] = []): Assets {
  const byId = new Map(devices.map(device => [String(device.deviceId), device]))
  return assets.map(asset => ({
    ...asset,
    ...byId.get(String(asset.assetId)),
    extensionProperties: asset.extensionProperties,
  }))
}
