import { sameId, type Id } from '@/app/core/common/id'
import type { DetailSection } from '../../common/formSections'
import { SpareOutStoreHouseItemType, type SpareOutStoreStatus } from '../../common/plantOpsEnums'

type Maybe<T> = T | null | undefined
/** A number, or the text as it was typed. */
export type Count = Maybe<number | string>

export type SpareOutStoreRow = {
  readonly id: Id
  readonly assetEntryId?: Id
  readonly spareName?: string
  readonly code?: string
  readonly inventory?: Maybe<number>
  readonly warehouseExitId?: Id
  outStoreCount: Count
  /** How many came back to the store; new exits have none. */
  withdrawalCount?: Count
  spareOutStatus: SpareOutStoreStatus
}

export type SpareSection = DetailSection & {
  readonly sectionType: SpareOutStoreHouseItemType.spareInfo
  isWithdrawal: boolean
  data: SpareOutStoreRow[]
}
type Section = DetailSection & { readonly sectionType: SpareOutStoreHouseItemType }

export const newSpareSection = (isWithdrawal: boolean): SpareSection => ({
  title: '备件信息',
  icon: require('@/app/images/ovrum/airBottle/baseInfo.png'),
  canEdit: true,
  isWithdrawal,
  sectionType: SpareOutStoreHouseItemType.spareInfo,
  data: [],
})

export const spareSections = (sections: readonly Section[]) =>
  sections.filter(
    (section): section is SpareSection =>
      section.sectionType === SpareOutStoreHouseItemType.spareInfo,
  )

export const spareRows = (sections: readonly Section[]): readonly SpareOutStoreRow[] =>
  spareSections(sections).flatMap(({ data }) => data)

/** Changes the row with the same id. */
export function withRow<S extends Section>(
  sections: readonly S[],
  { id }: Pick<SpareOutStoreRow, 'id'>,
  change: (row: SpareOutStoreRow) => void,
): S[] {
  for (const { data } of spareSections(sections)) {
    const row = data.find(each => sameId(each.id, id))
    if (row) change(row)
  }
  return [...sections]
}

/** The count as it was typed, or all that there is where it can't be. */
export function possibleCount(typed: Count, available: Count): Count {
  const count = Number(typed)
  return count >= 0 && count <= Number(available) ? typed : available
}
