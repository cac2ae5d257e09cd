import { listIn } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import type { AddedNode } from '@/app/assets/data/actions/buildingActions'
import { NODE_TYPE } from '@/app/assets/data/nodeRecords'
import {
  endOf,
  fold,
  numbered,
  TOP,
  type HierarchyRow,
  type Rows,
  type TreeNode,
} from './hierarchyRows'

// What a successful write changes in the list of a building

type ParentId = Id | null | undefined

const placeOf = (rows: Rows, id: ParentId): number => rows.findIndex(({ Id }) => sameId(Id, id))

const newRow = (node: TreeNode, showType: number, Type: number): HierarchyRow => ({
  ...node,
  showType,
  Type,
  isFolder: true,
  isSubFolder: true,
  searchHide: false,
  rowIndex: 0,
})

/** A room or a floor goes to the end. */
export const withRoom = (rows: Rows, node: TreeNode): Rows =>
  numbered([...rows, newRow(node, TOP, NODE_TYPE.room)])

/** Puts a row in below its parent, which opens for it. */
function insert(
  rows: Rows,
  parentAt: number,
  at: number,
  row: HierarchyRow,
  isFirst = false,
): Rows {
  const inserted = [...rows.slice(0, at), row, ...rows.slice(at)].map((each, index) => {
    if (index !== parentAt) return each
    const children = listIn(each, 'Children')
    return { ...each, Children: isFirst ? [row, ...children] : [...children, row] }
  })
  return fold(inserted, parentAt, false)
}

/** A panel or a distribution box goes before the next room. */
export function withPanel(rows: Rows, parentId: ParentId, node: TreeNode): Rows {
  const parentAt = placeOf(rows, parentId)
  if (parentAt < 0) return rows
  const nextRoom = rows.findIndex(({ Type }, at) => at > parentAt && Type === NODE_TYPE.room)
  const row = newRow({ ...node, IsAsset: true }, TOP + 1, NODE_TYPE.panel)
  return numbered(insert(rows, parentAt, nextRoom < 0 ? rows.length : nextRoom, row))
}

/** A device or a circuit goes behind all that its parent has. */
export function withDevice(
  rows: Rows,
  parentId: ParentId,
  node: TreeNode,
  type: typeof NODE_TYPE.device | typeof NODE_TYPE.circuit,
): Rows {
  const parentAt = placeOf(rows, parentId)
  if (parentAt < 0) return rows
  const isDevice = type === NODE_TYPE.device
  const isInCircuit = isDevice && rows[parentAt]!.Type === NODE_TYPE.circuit
  const known = isDevice ? { ...node, IsOnline: true, IsAsset: true } : node
  const row = newRow(known, TOP + (isInCircuit ? 3 : 2), type)
  return numbered(insert(rows, parentAt, endOf(rows, parentAt), row))
}

export const renamed = (rows: Rows, id: Id, Name: string): Rows =>
  rows.map(row => (sameId(row.Id, id) ? { ...row, Name } : row))

/** Only the row itself: the service deletes nothing in which something stands. */
export const withoutRoom = (rows: Rows, id: Id): Rows =>
  numbered(rows.filter(({ Id }) => !sameId(Id, id)))

export function without(rows: Rows, id: Id): Rows {
  const removed = rows[placeOf(rows, id)]
  if (!removed) return rows
  const left = rows.map(row =>
    sameId(row.Id, removed.ParentId)
      ? { ...row, Children: listIn(row, 'Children').filter(child => !sameId(child?.Id, id)) }
      : row,
  )
  return withoutRoom(left, id)
}

/** What stood in a circuit goes with it. */
export function withoutCircuit(rows: Rows, id: Id): Rows {
  const circuit = rows[placeOf(rows, id)]
  const inside = listIn(circuit, 'Children')
  const isInside = ({ Id }: HierarchyRow) => inside.some(child => sameId(child?.Id, Id))
  return numbered(without(rows, id).filter(row => !isInside(row)))
}

/** A node that a screen has made itself keeps the flags that it comes with. */
export function withMade(
  rows: Rows,
  type: 'add_room' | 'add_box',
  asset: AddedNode,
  parentId: ParentId,
): Rows {
  const row = { isFolder: false, isSubFolder: false, rowIndex: 0, ...asset }
  if (type === 'add_room') return [row, ...rows]
  const parentAt = placeOf(rows, parentId)
  return parentAt < 0 ? rows : insert(rows, parentAt, parentAt + 1, row, true)
}
