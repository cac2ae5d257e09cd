import type { Id } from '@/app/core/common/id'
import type { TicketRecord } from '@/modules/ticket-kit/records/records'

/** A ledger parameter as it was filled in. */
type LedgerValue = {
  readonly ValueName: string
  /** 0 is typed, 1 takes several of the choices, any other one of them. */
  readonly InputType: number
  readonly ValueText?: readonly string[] | null
  readonly Unit?: string
}

/**
 * What the ledger needs of a device that was found. The service keeps it as it is sent, and makes
 * the device from it once the stocktaking is approved.
 */
export type DeviceDraft = {
  readonly name?: string
  readonly code?: string
  readonly paramsDetail?: {
    readonly Class?: string
    readonly Type?: string
    readonly Specification?: string
    readonly LedgerParameters?: readonly LedgerValue[]
  }
}

/** What the stocktaking says about a device. */
export type AssetCheck = {
  /** One of `CHECK`; missing or 0 while nobody has checked it. */
  readonly assetPointCheckState?: number
  readonly assetCode?: string
  /** The JSON text of a list of pictures. */
  readonly assetLogo?: string
  readonly assetRemark?: string
  readonly assetTags?: readonly string[] | null
  /** Of a device that was found besides. */
  readonly assetInitData?: DeviceDraft
}

/** A device of a stocktaking. It has further fields, which a copy has to keep. */
export type InventoryAsset = {
  readonly assetId: string
  readonly assetName?: string
  readonly assetType?: Id
  readonly code?: string
  readonly locationId?: Id
  readonly locationName?: string
  readonly extensionProperties?: AssetCheck | null
  /** From the ledger, like `assetLogo`. */
  readonly logo?: string | null
}

export type InventoryTicket = TicketRecord & {
  readonly objectType?: Id
  readonly assets?: readonly InventoryAsset[] | null
  readonly extensionProperties?: {
    /** The place that is counted. */
    readonly objectName?: string
    /** 0 allows to scan the devices, 1 to check them by hand. */
    readonly mode?: readonly { readonly value?: number }[] | null
  } | null
}
