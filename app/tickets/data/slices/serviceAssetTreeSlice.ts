import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import type { LogbookNode } from '@/app/tickets/data/actions/payloads'
import { ticketFailures } from './ticketFailures'
import { flattenTree } from './treeRows'

/** A node with its place in the tree; the rows above it lead to the root. */
export type LocationRow = LogbookNode & {
  /** Its place in `allData`. */
  readonly rowIndex: number
  /** 2 for a root, and one more for each level below. */
  readonly rowLevel: number
  readonly rowExpand: boolean
  readonly rowParent?: LocationRow
}

export type ServiceAssetTreeState = {
  readonly isFetching: boolean
  /** The rows in sight, from the top down. */
  readonly data?: readonly LocationRow[] | null
  /** Every row of the tree, each as it is while it is open. */
  readonly allData?: readonly LocationRow[]
  /** Shown in place of the rows. */
  readonly errorMessage?: string | null
  readonly asked?: Asked
}

const TOP_LEVEL = 2
const failures = ticketFailures()

function withTree(state: ServiceAssetTreeState, roots: unknown): ServiceAssetTreeState {
  const rows = flattenTree<LogbookNode, LocationRow>(
    roots as readonly LogbookNode[] | undefined,
    TOP_LEVEL,
    (node, { index, level, parent }) => ({
      ...node,
      rowIndex: index,
      rowLevel: level,
      rowExpand: true,
      rowParent: parent,
    }),
  )
  return { ...state, data: rows, allData: rows, isFetching: false, errorMessage: null }
}

/** A branch opens as a whole, so opening it puts back the rows as they were loaded. */
function toggle(state: ServiceAssetTreeState, pressed: LocationRow): ServiceAssetTreeState {
  const { rowIndex, Id } = pressed
  const { data, allData = [] } = state
  const at = data?.findIndex(row => row.rowIndex === rowIndex && sameId(row.Id, Id)) ?? -1
  const row = data?.[at]
  if (!data || !row) return state

  let end = rowIndex + 1
  while ((allData[end]?.rowLevel ?? 0) > row.rowLevel) end += 1
  const branch = row.rowExpand ? [{ ...row, rowExpand: false }] : allData.slice(rowIndex, end)
  const below = data.slice(at).filter(other => other.rowIndex >= end)
  return { ...state, data: [...data.slice(0, at), ...branch, ...below] }
}

function reducer(
  state: ServiceAssetTreeState = { isFetching: false },
  action: AppAction,
): ServiceAssetTreeState {
  switch (action.type) {
    case 'SERVICE_TICKET_LOAD_TREE_HIERARCHY_REQUEST':
      return { ...state, isFetching: true, errorMessage: null, data: null }
    case 'SERVICE_TICKET_LOAD_TREE_HIERARCHY_SUCCESS':
      return withTree(state, payloadOf(action))
    case 'SERVICE_TICKET_LOAD_TREE_HIERARCHY_FAILURE':
      return { ...state, isFetching: false, errorMessage: failures.errorMessageOf(action) }
    case 'SERVICE_TICKET_LOAD_CACHE_HIERARCHY':
      return withTree(state, action.data)
    case 'SERVICE_TICKET_TREE_EXPAND':
      return toggle(state, action.row as LocationRow)
    default:
      return state
  }
}

/** Where in the customer's buildings the asset of the shown logbook ticket lies. */
export const serviceAssetTreeSlice: Slice<ServiceAssetTreeState> = {
  reducer: lastAnswerOnly(
    'SERVICE_TICKET_LOAD_TREE_HIERARCHY_REQUEST',
    reducer,
    'SERVICE_TICKET_LOAD_CACHE_HIERARCHY',
  ),
  restateError: action =>
    action.type === 'SERVICE_TICKET_LOAD_TREE_HIERARCHY_FAILURE'
      ? failures.restate(action)
      : action.error,
}
