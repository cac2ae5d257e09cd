import type { StoredPicture } from '../tickets/ticket'

export const CHECK = { open: 1, found: 2, lost: 3, gained: 4 } as const

/** A ledger parameter as it was filled in. */
export type LedgerValue = {
  readonly ValueName: string
  readonly InputType: number
  readonly ValueText: readonly string[]
  readonly Unit: string
}

/** What it takes to put a found device into the ledger; the app sends much more, which stays as it is. */
export type DeviceDraft = {
  readonly parentId: number | string
  readonly name: string
  readonly code: string
  readonly iconKey: string
  readonly paramsDetail: {
    readonly Class: string
    readonly Type: string
    readonly Specification?: string
    readonly LedgerParameters: readonly LedgerValue[]
  }
}

/** What a stocktaking says about one device. */
export type AssetCheck = {
  readonly assetPointCheckState: (typeof CHECK)[keyof typeof CHECK]
  readonly assetCode?: string
  /** The JSON text of a list of pictures. */
  readonly assetLogo?: string
  readonly assetRemark?: string
  /** "Fault" and "Marked". */
  readonly assetTags?: readonly string[]
  readonly assetInitData?: DeviceDraft
}

export const pictureText = (picture: StoredPicture) => JSON.stringify([picture])
