import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import { placeTrace } from '@/app/core/common/placeTrace'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import { TrackingService } from '@/app/core/common/TrackingService'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import {
  addAsset,
  changeAssetExpand,
  changeHierarchySearch,
  clearHierarchyCache,
  loadHierarchyByBuildingId,
} from '@/app/assets/data/actions/buildingActions'
import {
  addLogbookCircle,
  deleteLogbookCircle,
  updateLogbookCircle,
} from '@/app/assets/data/actions/circuitActions'
import {
  addLogbookDevice,
  delLogbookDevice,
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
import { NODE_TYPE } from '@/app/assets/data/nodeRecords'
import {
  renamed,
  withDevice,
  withMade,
  without,
  withoutCircuit,
  withoutRoom,
  withPanel,
  withRoom,
} from './hierarchyEdits'
import { countShown, fold, search, toRows, TOP, type Rows, type TreeNode } from './hierarchyRows'

/** The tree of one building, and that of a scanned node, as lists. */
type State = {
  readonly data: Rows | null
  readonly buildId?: Id
  readonly scanData: Rows | null
  readonly scanHierarchyId?: Id
  /** Of the last tree that was loaded. */
  readonly buildName?: string | null
  readonly customerId?: Id | null
  readonly customerName?: string
  readonly isFetching: boolean
  readonly searchText: string
  /** What shows beside the last panel, device or circuit that was added. */
  readonly panelCount: number
  readonly deviceCount: number
  readonly circleCount: number
  readonly asked?: Asked
}

const INITIAL: State = {
  data: null,
  scanData: null,
  isFetching: false,
  searchText: '',
  panelCount: 0,
  deviceCount: 0,
  circleCount: 0,
}

type Change = (rows: Rows) => Rows

/** Writes change the building's list alone. Without a list, there is nothing to keep true. */
const edited = (state: State, change: Change, isFromScan = false): State => {
  const list = isFromScan ? 'scanData' : 'data'
  const rows = state[list]
  return rows ? { ...state, [list]: change(rows) } : state
}

type Added = AppAction & { readonly body: Readonly<Record<string, unknown>> }
type Put = (rows: Rows, parentId: Id, node: TreeNode) => Rows

/** Puts the new node in, and counts what shows beside it. */
const grown =
  (put: Put, field: 'panelCount' | 'deviceCount' | 'circleCount', limit: number) =>
  (state: State, action: Added): State => {
    const parentId = action.body.ParentId as Id
    const node = payloadOf<TreeNode | null>(action)
    if (!node || !state.data) return state
    const data = put(state.data, parentId, node)
    return { ...state, data, [field]: countShown(data, parentId, limit) }
  }

const putDevice: Put = (rows, parentId, node) => withDevice(rows, parentId, node, NODE_TYPE.device)
const putCircuit: Put = (rows, parentId, node) =>
  withDevice(rows, parentId, node, NODE_TYPE.circuit)

const reducer = reducerOf(INITIAL, (on, follow) => [
  follow(loadHierarchyByBuildingId, 'isFetching', [true, false, false]),
  on(loadHierarchyByBuildingId.answered, (state, action) => {
    const { body, opt: customerName } = action
    const root = payloadOf<TreeNode | null>(action)
    const list = body.isFromScan
      ? { scanData: toRows(root ? [root].flat() : [], false), scanHierarchyId: body.buildingId }
      : { data: toRows(root?.Children, true), buildId: body.buildingId }
    const names = { buildName: root?.Name, customerId: root?.CustomerId, customerName }
    return { ...state, ...list, ...names }
  }),
  on(clearHierarchyCache, (state, { data: { isFromScan } }) => ({
    ...state,
    [isFromScan ? 'scanData' : 'data']: null,
  })),
  on(changeAssetExpand, (state, { data: { index, type: closes, fromScan } }) =>
    edited(state, rows => fold(rows, index, closes), fromScan),
  ),
  on(changeHierarchySearch, (state, { data: { text, isFromScan } }) => {
    const found = edited(state, rows => search(rows, text), isFromScan)
    return found === state ? state : { ...found, searchText: text }
  }),
  on(addAsset, (state, { data: { type, asset, parentData } }) =>
    edited(state, rows => withMade(rows, type, asset, parentData?.Id)),
  ),

  on([addLogbookRoom.answered, addFloor.answered], (state, action) => {
    const node = payloadOf<TreeNode | null>(action)
    return node ? edited(state, rows => withRoom(rows, node)) : state
  }),
  on([addLogbookPanel.answered, addLogbookSwitchBox.answered], grown(withPanel, 'panelCount', TOP)),
  on(
    [addLogbookDevice.answered, manualAddDevice.answered],
    grown(putDevice, 'deviceCount', TOP + 1),
  ),
  on(addLogbookCircle.answered, grown(putCircuit, 'circleCount', TOP + 1)),

  on(
    [
      updateLogbookRoom.answered,
      updateLogbookPanel.answered,
      updateLogbookSwitchBox.answered,
      updateLogbookDevice.answered,
      manualUpdateDevice.answered,
      updateLogbookCircle.answered,
    ],
    (state, { body: { Id, Name } }) => edited(state, rows => renamed(rows, Id, Name)),
  ),
  on(delLogbookRoom.answered, (state, { body: { id } }) =>
    edited(state, rows => withoutRoom(rows, id)),
  ),
  on([delLogbookPanel.answered, delLogbookDevice.answered], (state, { body: { id } }) =>
    edited(state, rows => without(rows, id)),
  ),
  on(deleteLogbookCircle.answered, (state, { body: { id } }) =>
    edited(state, rows => withoutCircuit(rows, id)),
  ),
])

const treeFailures = failureTable({
  '050001251009': { alert: '无查看资产权限，联系管理员' },
  '050001207024': { alert: NO_RIGHT.text },
})

const ADDED: readonly (readonly [string, Parameters<typeof isKind>[1]])[] = [
  ['配电室', addLogbookRoom.answered],
  ['配电室', addFloor.answered],
  ['配电柜', addLogbookPanel.answered],
  ['配电柜', addLogbookSwitchBox.answered],
  ['设备', addLogbookDevice.answered],
  ['设备', manualAddDevice.answered],
]

export const hierarchyList: Slice<State> = {
  reducer: commonReducer(lastAnswerOnly(loadHierarchyByBuildingId, reducer), INITIAL),
  restateError: action =>
    isKind(action, loadHierarchyByBuildingId.failed) ? treeFailures.restate(action) : action.error,
  effect(action, state) {
    const [asset_type] = ADDED.find(([, kind]) => isKind(action, kind)) ?? []
    if (!asset_type) return
    TrackingService.onTrackEvent('App_LogbookAdd', {
      asset_type,
      ...placeTrace(state),
    })
  },
}
