import type { Id } from '@/app/core/common/id'
import type { HierarchyNode } from '@/app/core/session/commonSlice'

/** A place or a device, and how deep it lies below the site. */
export type AssetRow = { readonly node: HierarchyNode; readonly depth: number }

type Rows = readonly AssetRow[]

/** Work orders are about devices; what lies around them only leads there. */
export const isDevice = ({ type }: HierarchyNode): boolean => type === 'sb'

/** Everything below a site, each node before what is in it. */
export function rowsBelow(siteId: Id, nodes: readonly HierarchyNode[]): Rows {
  const inside = new Map<string, HierarchyNode[]>()
  for (const node of nodes) {
    const key = String(node.parentId)
    const siblings = inside.get(key)
    if (siblings) siblings.push(node)
    else inside.set(key, [node])
  }

  const rows: AssetRow[] = []
  function visit(id: Id, depth: number) {
    const children = inside.get(String(id)) ?? []
    // A list whose parents run in a circle ends, too.
    inside.delete(String(id))
    for (const node of children) {
      rows.push({ node, depth })
      visit(node.id, depth + 1)
    }
  }
  visit(siteId, 0)
  return rows
}

/** The rows whose names hold the text, with what is in them and what they are in. */
export function searchRows(rows: Rows, text: string): Rows {
  const wanted = text.trim().toLowerCase()
  if (!wanted) return rows
  const found: AssetRow[] = []
  /** What the present row is in, as far as nothing has been found there yet. */
  let around: Rows = []
  let foundDepth = Infinity
  for (const row of rows) {
    const { node, depth } = row
    if (depth <= foundDepth) {
      foundDepth = node.name?.toLowerCase().includes(wanted) ? depth : Infinity
    }
    around = around.filter(outer => outer.depth < depth)
    if (foundDepth < Infinity) {
      found.push(...around, row)
      around = []
    } else {
      around = [...around, row]
    }
  }
  return found
}
