import { searchTree } from '@/app/core/common/hierarchySearch'
import type { HierarchyNode } from '@/app/core/session/commonSlice'

export type NodeRow = {
  readonly node: HierarchyNode
  readonly depth: number
  readonly canFold: boolean
}

/** The sites that match the text, with all that lies above them, as the rows of a tree. */
export function nodeRows(
  nodes: readonly HierarchyNode[],
  text: string,
  folded: ReadonlySet<HierarchyNode['id']>,
): NodeRow[] {
  const children = new Map<HierarchyNode['id'], HierarchyNode[]>()
  for (const node of searchTree(nodes, text)) {
    const parentId = node.parentId ?? 0
    children.set(parentId, [...(children.get(parentId) ?? []), node])
  }
  const rowsBelow = (parentId: HierarchyNode['id'], depth: number): NodeRow[] =>
    (children.get(parentId) ?? []).flatMap(node => {
      // The service may have a node 0 for everything. What lies below it counts as top level.
      const canFold = node.id !== 0 && children.has(node.id)
      const below = canFold && !folded.has(node.id) ? rowsBelow(node.id, depth + 1) : []
      return [{ node, depth, canFold }, ...below]
    })
  return rowsBelow(0, 0)
}
