import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { circuitDetailData } from './slices/circuitOverviewSlice'
import { contacts } from './slices/contactSlice'
import { dashboardDatas } from './slices/deviceIndicatorSlice'
import { deviceRealtime } from './slices/deviceRealtimeSlice'
import { deviceRuntimSetting } from './slices/deviceRuntimeSlice'
import { deviceDetailData } from './slices/deviceSlice'
import { heldFloor } from './slices/floorSlice'
import { buildHierarchyData } from './slices/hierarchySlice'
import { heldTickets } from './slices/nodeTicketsSlice'
import { ocrData } from './slices/ocrSlice'
import { panelDetailData } from './slices/panelSlice'
import { roomDetailData } from './slices/roomSlice'
import { switchBoxData } from './slices/switchBoxSlice'

/** In this order: the writes restate their failures first. */
const assetSlice = combineSlices({
  buildHierarchyData,
  roomDetailData,
  panelDetailData,
  circuitDetailData,
  deviceDetailData,
  deviceRuntimSetting,
  deviceRealtime,
  dashboardDatas,
  assetTickets: heldTickets.slice,
  switchBoxData,
  floor: heldFloor.slice,
  ocrData,
  contacts,
})

/** Screens read the nodes through this, so that the store holds them by then. */
export const selectAssets = joinStore('asset', assetSlice)
