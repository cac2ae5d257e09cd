import type { LogbookNode } from '@/app/offline/records/logbookRecords'
import type { LocationRow } from '@/app/tickets/data/slices/serviceAssetTreeSlice'
import { assetIcon } from '@/app/tickets/detail/widgets/assetIcon'

const [ROOM, PANEL] = [3, 4]

export const isPlace = ({ Type }: LogbookNode): boolean => Type === ROOM || Type === PANEL

/** What lies below a panel has no icon here. */
export const iconOf = ({ Type = 0, SubType, IsAsset }: LogbookNode) =>
  assetIcon({ HierarchyType: Type > PANEL ? 0 : Type, SubType, IsAsset })

/** The names from the top down to the row. */
export const namesTo = ({ Name = '', rowParent }: LocationRow): readonly string[] => [
  ...(rowParent ? namesTo(rowParent) : []),
  Name,
]
