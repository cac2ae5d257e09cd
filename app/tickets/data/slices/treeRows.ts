type Nodes<N> = readonly (N | null | undefined)[] | null | undefined

/** Where a row stands: its place in the list, how deep it lies, and the row above it. */
type TreePlace<R> = {
  readonly index: number
  readonly level: number
  readonly parent: R | undefined
}

/** A tree as a list: each node before its children. What is no list of nodes has no rows. */
export function flattenTree<N extends { readonly Children?: Nodes<N> }, R>(
  roots: Nodes<N>,
  topLevel: number,
  toRow: (node: N, place: TreePlace<R>) => R,
): readonly R[] {
  const rows: R[] = []
  function visit(nodes: Nodes<N>, level: number, parent?: R): void {
    if (!Array.isArray(nodes)) return
    for (const node of nodes as readonly (N | null)[]) {
      if (!node) continue
      const row = toRow(node, { index: rows.length, level, parent })
      rows.push(row)
      visit(node.Children, level + 1, row)
    }
  }
  visit(roots, topLevel)
  return rows
}
