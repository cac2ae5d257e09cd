/*
 * Opens the detail screen of a node in the hierarchy. Type and subtype are turned into a kind, and
 * the kind picks the screen from a table. The scene id and the inputs are the same for all kinds.
 */
import {
  FLOOR,
  NODE_TYPE,
  SWITCH_BOX,
  type LogbookHierarchyNode,
} from '@/app/assets/data/nodeRecords'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { NodeInputs } from './common/NodeFrame'

const FloorScreen = lazyScreen(() => import('./floor/FloorScreen'), 'FloorScreen')
const RoomScreen = lazyScreen(() => import('./room/RoomScreen'), 'RoomScreen')
const PanelScreen = lazyScreen(() => import('./panel/PanelScreen'), 'PanelScreen')
const DeviceScreen = lazyScreen(() => import('@/app/assets/device/DeviceScreen'), 'DeviceScreen')
const CircuitScreen = lazyScreen(
  () => import('@/app/assets/device/circuit/CircuitScreen'),
  'CircuitScreen',
)
const SwitchBoxScreen = lazyScreen(() => import('./box/SwitchBoxScreen'), 'SwitchBoxScreen')

/**
 * The keys also form the return type of kindOf, so a kind that is returned there must have its
 * screen here.
 */
const SCREENS = {
  楼层: FloorScreen,
  配电室: RoomScreen,
  配电箱: SwitchBoxScreen,
  配电柜: PanelScreen,
  设备: DeviceScreen,
  回路: CircuitScreen,
}

/** What the node is, as users read it. */
export function kindOf({ Type, SubType }: LogbookHierarchyNode): keyof typeof SCREENS {
  switch (Type) {
    case NODE_TYPE.panel:
      // Switch boxes and panels share one type; only the subtype tells them apart.
      return SubType === SWITCH_BOX ? '配电箱' : '配电柜'
    case NODE_TYPE.device:
      return '设备'
    case NODE_TYPE.circuit:
      return '回路'
    default:
      // Any type not named above ends here, and counts as a room unless its subtype is that of a
      // floor.
      return SubType === FLOOR ? '楼层' : '配电室'
  }
}

/** Shows a node of the hierarchy, by its kind. */
export const openNode = (navigation: Navigation, passProps: NodeInputs): void =>
  pushScene(navigation, {
    id: 'asset_detail',
    component: SCREENS[kindOf(passProps.node)],
    passProps,
  })
