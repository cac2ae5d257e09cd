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

function screenOf({ Type, SubType }: LogbookHierarchyNode) {
  switch (Type) {
    case NODE_TYPE.panel:
      return SubType === SWITCH_BOX ? SwitchBoxScreen : PanelScreen
    case NODE_TYPE.device:
      return DeviceScreen
    case NODE_TYPE.circuit:
      return CircuitScreen
    default:
      return SubType === FLOOR ? FloorScreen : RoomScreen
  }
}

/** Shows a node of the hierarchy, by its kind. */
export const openNode = (navigation: Navigation, passProps: NodeInputs): void =>
  pushScene(navigation, { id: 'asset_detail', component: screenOf(passProps.node), passProps })
