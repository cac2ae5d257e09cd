import { payloadOf } from '@/app/core/common/actions'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import {
  addLogbookCircle,
  deleteLogbookCircle,
  updateLogbookCircle,
} from '@/app/assets/data/actions/circuitActions'
import {
  addLogbookDevice,
  delLogbookDevice,
  getDeviceModels,
  manualAddDevice,
  manualUpdateDevice,
  updateLogbookDevice,
} from '@/app/assets/data/actions/deviceActions'
import {
  addLogbookPanel,
  addLogbookSwitchBox,
  delLogbookPanel,
  updateLogbookPanel,
  updateLogbookSwitchBox,
} from '@/app/assets/data/actions/panelActions'
import {
  addFloor,
  addLogbookRoom,
  delLogbookRoom,
  updateLogbookRoom,
} from '@/app/assets/data/actions/roomActions'
import type { DeviceModels } from '@/app/assets/data/deviceModels'
import { restateNodeWrite } from './nodeWriteFailures'

/** 0 none is under way, 1 it is being sent, 2 it has failed. No screen reads these flags yet. */
type Posting = 0 | 1 | 2
const POSTING = [1, 0, 2] as const

const INITIAL = {
  isAddRoomPosting: 0 as Posting,
  isUpdateRoomPosting: 0 as Posting,
  isDelRoomPosting: 0 as Posting,
  isAddFloorPosting: 0 as Posting,
  isAddPanelPosting: 0 as Posting,
  isUpdatePanelPosting: 0 as Posting,
  isDelPanelPosting: 0 as Posting,
  isAddSwitchBoxPosting: 0 as Posting,
  isUpdateSwitchBoxPosting: 0 as Posting,
  isAddDevicePosting: 0 as Posting,
  isUpdateDevicePosting: 0 as Posting,
  isDelDevicePosting: 0 as Posting,
  isAddCirclePosting: 0 as Posting,
  isUpdateCirclePosting: 0 as Posting,
  isDelCirclePosting: 0 as Posting,
  loadingDeviceModels: false,
  deviceModels: undefined as DeviceModels | undefined,
}

const reducer = reducerOf(INITIAL, (on, follow) => [
  follow(addLogbookRoom, 'isAddRoomPosting', POSTING),
  follow(updateLogbookRoom, 'isUpdateRoomPosting', POSTING),
  follow(delLogbookRoom, 'isDelRoomPosting', POSTING),
  follow(addFloor, 'isAddFloorPosting', POSTING),
  follow(addLogbookPanel, 'isAddPanelPosting', POSTING),
  follow(updateLogbookPanel, 'isUpdatePanelPosting', POSTING),
  follow(delLogbookPanel, 'isDelPanelPosting', POSTING),
  follow(addLogbookSwitchBox, 'isAddSwitchBoxPosting', POSTING),
  follow(updateLogbookSwitchBox, 'isUpdateSwitchBoxPosting', POSTING),
  follow(addLogbookDevice, 'isAddDevicePosting', POSTING),
  follow(manualAddDevice, 'isAddDevicePosting', POSTING),
  follow(updateLogbookDevice, 'isUpdateDevicePosting', POSTING),
  follow(manualUpdateDevice, 'isUpdateDevicePosting', POSTING),
  follow(delLogbookDevice, 'isDelDevicePosting', POSTING),
  follow(addLogbookCircle, 'isAddCirclePosting', POSTING),
  follow(updateLogbookCircle, 'isUpdateCirclePosting', POSTING),
  follow(deleteLogbookCircle, 'isDelCirclePosting', POSTING),
  // Models that are held can be chosen from while newer ones load.
  on(getDeviceModels.asked, state => ({ ...state, loadingDeviceModels: !state.deviceModels })),
  on(getDeviceModels.answered, (state, action) => ({
    ...state,
    deviceModels: payloadOf<DeviceModels | null>(action) ?? undefined,
    loadingDeviceModels: false,
  })),
  on(getDeviceModels.failed, state => ({ ...state, loadingDeviceModels: false })),
])

/** How far the writes to nodes are, and what a new device can be. */
export const buildHierarchyData: Slice<typeof INITIAL> = {
  reducer: commonReducer(reducer, INITIAL),
  restateError: restateNodeWrite,
}
