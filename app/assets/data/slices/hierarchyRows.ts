import { sameId, type Id } from '@/app/core/common/id'
import type { LogbookHierarchyNode } from '@/app/assets/data/nodeRecords'
import { flattenTree } from '@/app/tickets/data/slices/treeRows'

/** A node as the service's tree has it. */
export type TreeNode = LogbookHierarchyNode & {
  readonly ParentId?: Id | null
  readonly CustomerId?: Id | null
  readonly QRCode?: string | null
  readonly Children?: readonly (TreeNode | null)[] | null
}

/** A building's tree as a list: each node before what stands in it. */
export type HierarchyRow = TreeNode & {
  /** How deep it lies: 3 for rooms and floors, and one more for each level below. */
  readonly showType: number
  /** A room or floor is closed by it; a deeper row is hidden. */
  readonly isFolder: boolean
  /** What stands in it is closed. */
  readonly isSubFolder: boolean
  readonly searchHide?: boolean
  readonly rowIndex: number
}
export type Rows = readonly HierarchyRow[]

export const TOP = 3

/** Rooms and floors begin open, with closed panels; what was scanned begins open as a whole. */
export const toRows = (nodes: TreeNode['Children'], folds: boolean): Rows =>
  flattenTree<TreeNode, HierarchyRow>(nodes, TOP, (node, { index, level }) => ({
    ...node,
    showType: level,
    isFolder: folds && (level === 5 || level === 6),
    isSubFolder: folds && level >= 4 && level <= 6,
    rowIndex: index,
  }))

export const numbered = (rows: Rows): Rows =>
  rows.map((row, rowIndex) => (row.rowIndex === rowIndex ? row : { ...row, rowIndex }))

/** The place behind a row and everything below it. */
export function endOf(rows: Rows, start: number): number {
  const depth = rows[start]?.showType ?? 0
  let end = start + 1
  while (end < rows.length && rows[end]!.showType > depth) end += 1
  return end
}

/** Closes a row with all below it, or opens it: what stands in it then shows, and is closed. */
export function fold(rows: Rows, start: number, closes: boolean): Rows {
  const opened = rows[start]
  if (!opened) return rows
  const end = endOf(rows, start)
  return rows.map((row, index) => {
    if (index < start || index >= end) return row
    // A deeper row would hide itself.
    if (row === opened && row.showType > TOP) return { ...row, isSubFolder: closes }
    const isFolder = closes || (row.showType > opened.showType + 1 && row.isFolder)
    return { ...row, isFolder, isSubFolder: closes || row.isSubFolder }
  })
}

const shown = (row: HierarchyRow): HierarchyRow => ({
  ...row,
  isFolder: false,
  isSubFolder: false,
  searchHide: false,
})

/** Shows the rows whose names contain the text, with what they stand in and what stands in them. */
export function search(rows: Rows, text: string): Rows {
  if (!text) return rows.map(shown)
  const needle = text.toLowerCase()
  const places = new Map(rows.map(({ Id }, index) => [String(Id), index]))
  const found = new Set<number>()
  let index = 0
  while (index < rows.length) {
    let above = rows[index]
    if (!above?.Name?.toLowerCase().includes(needle)) {
      index += 1
      continue
    }
    while (above && above.showType > TOP) {
      const place = places.get(String(above.ParentId))
      if (place === undefined || found.has(place)) break
      found.add(place)
      above = rows[place]
    }
    const end = endOf(rows, index)
    while (index < end) found.add(index++)
  }
  return rows.map((row, place) =>
    found.has(place) ? shown(row) : { ...row, isFolder: true, isSubFolder: true, searchHide: true },
  )
}

/** How many rows show below one of them, down to the next that lies as high as the limit. */
export function countShown(rows: Rows, parentId: Id | null | undefined, limit: number): number {
  const below = rows.slice(rows.findIndex(({ Id }) => sameId(Id, parentId)) + 1)
  const end = below.findIndex(({ showType }) => showType <= limit)
  return below
    .slice(0, end < 0 ? undefined : end)
    .filter(({ isFolder, searchHide }) => !isFolder && !searchHide).length
}
