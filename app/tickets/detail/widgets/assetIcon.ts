import type { TicketAsset } from '@/app/offline/records/ticketRecords'
import type { IconName } from '@/app/ui/icons/FontIcon'

/** By `HierarchyType`: of an asset, and of a mere node of the hierarchy. */
const BY_TYPE: Readonly<Record<number, readonly [asset: IconName, node: IconName]>> = {
  2: ['icon_building', 'icon_building'],
  3: ['icon_room', 'icon_room'],
  4: ['icon_panel', 'icon_panel_box'],
  5: ['icon_device', 'icon_device_box'],
  200: ['icon_asset_loop', 'icon_box_loop'],
}
/** What is known more closely has an icon of its own. */
const BY_SUBTYPE: Readonly<Record<number, IconName>> = {
  7: 'icon_asset_bus_system',
  8: 'icon_floor',
  50: 'icon_asset_socket_box',
  60: 'icon_asset_function_unit_group',
  70: 'icon_power_dis_box',
}

export const assetIcon = ({
  HierarchyType = 0,
  SubType = 0,
  IsAsset,
}: Pick<TicketAsset, 'HierarchyType' | 'SubType' | 'IsAsset'>): IconName | undefined =>
  BY_SUBTYPE[SubType] ?? BY_TYPE[HierarchyType]?.[IsAsset ? 0 : 1]
