/*
 * Holds the tree of a building as flat rows, so that a code can be bound to one of them. An
 * ordinary load fills `data` and a load from a scan fills `scanData`, and each leaves the other
 * list alone. Loading, a new keyword and a bound code all end in `filtered`, which works out
 * `filterData` anew from `data` and the keyword. Once a binding is answered, the effect finds the
 * same row again and reports it with the customer and building names kept in the state.
 */
import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import { sameId, type Id } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'
import { placeTrace } from '@/app/core/common/placeTrace'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import { TrackingService } from '@/app/core/common/TrackingService'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import { flattenTree } from '@/app/tickets/data/slices/treeRows'
import {
  clearBindHierarchy,
  filterBindHierarchy,
  loadBindHierarchyById,
} from '@/app/assets/data/actions/buildingActions'
import { bindAssetHierarchy } from '@/app/assets/data/actions/scanActions'
import { NODE_TYPE } from '@/app/assets/data/nodeRecords'
import { TOP, type TreeNode } from './hierarchyRows'

type Row = TreeNode & {
  /** How deep it lies: 3 for what stands in the building itself. */
  readonly showType: number
}
type Rows = readonly Row[]

/**
 * The two lists are null until a load has filled them. `filterData` follows from `data` and the
 * keyword alone, so a change to either must go through `filtered`.
 */
type State = {
  readonly data: Rows | null
  readonly buildId?: Id
  readonly scanData: Rows | null
  readonly scanHierarchyId?: Id
  /** Of the last tree that was loaded. */
  readonly buildName?: string | null
  readonly customerId?: Id
  readonly customerName?: string
  readonly isFetching: boolean
  readonly keyword?: string
  /** Where the keyword was found, each behind what it stands in. */
  readonly filterData: Rows
  readonly asked?: Asked
}

/**
 * Clearing and a failed load both come back to this, so the lists, the keyword and the names go
 * together.
 */
const INITIAL: State = { data: null, scanData: null, isFetching: false, filterData: [] }

const toRows = (nodes: TreeNode['Children']): Rows =>
  flattenTree<TreeNode, Row>(nodes, TOP, (node, { level }) => ({ ...node, showType: level }))

/** What a row stands in, from the room on. */
function above(rows: Rows, place: number): Rows {
  const found: Row[] = []
  // The walk goes backwards and takes a row only if it lies less deep than the last one taken.
  // From a device at 5 it passes other rows at 5, takes the panel at 4, then the room at 3, and
  // stops there.
  let depth = rows[place]!.showType
  for (let at = place - 1; at >= 0 && found[0]?.Type !== NODE_TYPE.room; at -= 1) {
    const row = rows[at]!
    // A sibling, or what stands in a sibling, is no parent of the row.
    if (row.showType >= depth) continue
    // Parents are met from the inside out, so each goes to the front and the room ends up first.
    found.unshift(row)
    depth = row.showType
  }
  return found
}

/** Codes are bound to what stands in a room, never to the room. */
const canBeFound = ({ Type }: Row): boolean => Number(Type) > NODE_TYPE.room

function filtered(state: State): State {
  // Without a keyword nothing matches, and `filterData` is empty rather than the whole list.
  const needle = state.keyword?.toLowerCase()
  const rows = state.data ?? []
  // Two devices found in one panel share that panel and its room; the set lists each of these
  // once, at the place where it first came.
  const found = new Set<Row>()
  rows.forEach((row, place) => {
    if (!needle || !canBeFound(row) || !row.Name?.toLowerCase().includes(needle)) return
    for (const each of [...above(rows, place), row]) found.add(each)
  })
  return { ...state, filterData: [...found] }
}

type Bound = { readonly QRCode: string; readonly HierarchyId: Id }

/** The row that a code was bound to, where the list has it. */
function boundRow(state: State | undefined, action: AppAction) {
  const bound = payloadOf(action)
  if (!isRecord(bound)) return undefined
  const { QRCode, HierarchyId } = bound as Bound
  // Only the ordinary list is searched; a row that is just in `scanData` counts as not found.
  const row = state?.data?.find(({ Id }) => sameId(Id, HierarchyId))
  return row && { row, QRCode }
}

const reducer = reducerOf(INITIAL, on => [
  on(loadBindHierarchyById.asked, state => ({ ...state, isFetching: true })),
  on(loadBindHierarchyById.failed, () => INITIAL),
  on(loadBindHierarchyById.answered, (state, action) => {
    const { buildingId, isFromScan, customerId, customerName } = action.body
    const root = payloadOf<TreeNode | null>(action)
    // A scan keeps the root as a row of its own, and `flat` lets the answer be one node or a list
    // of them. Otherwise the root is the building, and only what stands in it becomes rows.
    const list = isFromScan
      ? { scanData: toRows(root ? [root].flat() : []), scanHierarchyId: buildingId }
      : { data: toRows(root?.Children), buildId: buildingId }
    const names = { buildName: root?.Name, customerId, customerName }
    return filtered({ ...state, ...list, ...names, isFetching: false })
  }),
  on(filterBindHierarchy, (state, { data: keyword }) => filtered({ ...state, keyword })),
  on(clearBindHierarchy, () => INITIAL),
  on(bindAssetHierarchy.answered, (state, action) => {
    const bound = boundRow(state, action)
    if (!bound || !state.data) return state
    // A code moves: nothing else can have it any more.
    const data = state.data.map(row => {
      // Comparing by identity works because `boundRow` took the row from this very list.
      if (row === bound.row) return { ...row, QRCode: bound.QRCode }
      return row.QRCode === bound.QRCode ? { ...row, QRCode: null } : row
    })
    // `filterData` still holds the old row objects, so it has to be built again to show the new
    // code.
    return filtered({ ...state, data })
  }),
])

const failures = failureTable({ '050001207024': { alert: NO_RIGHT.text } })

/** What a code can be bound to. */
export const hierarchyBindData: Slice<State> = {
  reducer: commonReducer(lastAnswerOnly(loadBindHierarchyById, reducer), INITIAL),
  restateError: action =>
    isKind(action, loadBindHierarchyById.failed) ? failures.restate(action) : action.error,
  effect(action, state) {
    if (!isKind(action, bindAssetHierarchy.answered)) return
    // A code bound to something outside the list is not reported, as its kind is unknown here.
    const bound = boundRow(state, action)
    if (!bound) return
    TrackingService.onTrackEvent('App_BindQrCode', {
      asset_type: bound.row.Type === NODE_TYPE.panel ? '配电柜' : '设备',
      ...placeTrace(state),
    })
  },
}
