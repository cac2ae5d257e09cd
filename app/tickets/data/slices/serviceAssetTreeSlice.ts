import { payloadOf } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { lastAnswerOnly, type Asked, type Slice } from '@/app/core/common/slices'
import {
  serviceTicketLoadCacheHierarchy,
  serviceTicketLoadHierarchy,
  serviceTicketTreeExpand,
} from '@/app/tickets/data/actions/serviceTicketActions'
import type { LogbookNode } from '@/app/offline/records/logbookRecords'
import { ticketFailures } from '@/app/offline/ticketFailures'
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
function toggle(
  state: ServiceAssetTreeState,
  pressed: Pick<LocationRow, 'Id' | 'rowIndex'>,
): ServiceAssetTreeState {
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

const reducer = reducerOf<ServiceAssetTreeState>({ isFetching: false }, on => [
  on(serviceTicketLoadHierarchy.asked, state => ({
    ...state,
    isFetching: true,
    errorMessage: null,
    data: null,
  })),
  on(serviceTicketLoadHierarchy.answered, (state, action) => withTree(state, payloadOf(action))),
  on(serviceTicketLoadHierarchy.failed, (state, action) => ({
    ...state,
    isFetching: false,
    errorMessage: failures.errorMessageOf(action),
  })),
  on(serviceTicketLoadCacheHierarchy, (state, { data }) => withTree(state, data)),
  on(serviceTicketTreeExpand, (state, { row }) => toggle(state, row)),
])

/** Where in the customer's buildings the asset of the shown logbook ticket lies. */
export const serviceAssetTreeSlice: Slice<ServiceAssetTreeState> = {
  reducer: lastAnswerOnly(serviceTicketLoadHierarchy, reducer, serviceTicketLoadCacheHierarchy),
  restateError: action =>
    isKind(action, serviceTicketLoadHierarchy.failed) ? failures.restate(action) : action.error,
}
