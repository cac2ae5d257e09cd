/*
 * Combines the slices of the asset screens into one branch of the store, named 'asset', and offers
 * lookups of single nodes in it. A lookup goes from the root state through `selectAssets` to the
 * branch of one kind, and from there to the node with the given id. The keys given to
 * `combineSlices` are the names that `selectAssets` hands back, so renaming one means changing the
 * lookups below as well.
 */
import type { Id } from '@/app/core/common/id'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { hierarchyBindData } from './slices/bindHierarchySlice'
import { assetData } from './slices/buildingListSlice'
import { buildingData, buildingHealthy } from './slices/buildingSlice'
import { circuitDetailData } from './slices/circuitOverviewSlice'
import { contacts } from './slices/contactSlice'
import { dashboardDatas } from './slices/deviceIndicatorSlice'
import { heldProduct } from './slices/deviceProductSlice'
import { deviceRealtime } from './slices/deviceRealtimeSlice'
import { deviceRuntimSetting } from './slices/deviceRuntimeSlice'
import { deviceDetailData, heldDevice } from './slices/deviceSlice'
import { heldLogs } from './slices/fieldLogSlice'
import { heldFloor } from './slices/floorSlice'
import { hierarchyList } from './slices/hierarchyListSlice'
import { buildHierarchyData } from './slices/hierarchySlice'
import { heldTickets } from './slices/nodeTicketsSlice'
import { ocrData } from './slices/ocrSlice'
import { heldPanel, panelDetailData } from './slices/panelSlice'
import { plans } from './slices/planSlice'
import { roomDetailData } from './slices/roomSlice'
import { scan } from './slices/scanSlice'
import { switchBoxData, switchBoxOf } from './slices/switchBoxSlice'

/** In this order: the writes restate their failures first. */
const assetSlice = combineSlices({
  assetData,
  buildHierarchyData,
  hierarchyList,
  hierarchyBindData,
  buildingData,
  scan,
  roomDetailData,
  panelDetailData,
  circuitDetailData,
  deviceDetailData,
  deviceRuntimSetting,
  deviceRealtime,
  dashboardDatas,
  logs: heldLogs.slice,
  assetTickets: heldTickets.slice,
  buildingHealthy,
  plans,
  switchBoxData,
  floor: heldFloor.slice,
  deviceProduct: heldProduct.slice,
  ocrData,
  contacts,
})

/** Screens read the nodes through this, so that the store holds them by then. */
export const selectAssets = joinStore('asset', assetSlice)

/**
 * `heldDevice` has to be given the branch of its own slice, `deviceDetailData`, not the whole
 * asset state.
 */
export const deviceOf = (root: unknown, id: Id) =>
  heldDevice.of(selectAssets(root).deviceDetailData, id)
/**
 * Boxes are loaded from the same address as panels, but are looked up in `switchBoxData`; an id
 * has to go to the lookup of its own kind.
 */
export const boxOf = (root: unknown, id: Id) => switchBoxOf(selectAssets(root).switchBoxData, id)
/**
 * Searches the panels' branch only, so it does not consult `switchBoxData`.
 */
export const panelOf = (root: unknown, id: Id) =>
  heldPanel.of(selectAssets(root).panelDetailData, id)
