import type { Id } from './id'

type PlacedNode = {
  readonly id: Id
  /** Missing, null or 0 for a root. */
  readonly parentId?: Id | null
  readonly name?: string | null
}

/** Answers the names from the top of the hierarchy down to a node, its own last. */
export function locationFinder(nodes: readonly PlacedNode[]) {
  const byId = new Map(nodes.map(node => [String(node.id), node]))
  return (id: Id | null | undefined): readonly string[] => {
    const passed = new Set<PlacedNode>()
    let node = byId.get(String(id))
    // A node that names one below it as its parent would lead round and round.
    while (node && !passed.has(node)) {
      passed.add(node)
      node = byId.get(String(node.parentId))
    }
    return [...passed].reverse().map(({ name }) => name ?? '')
  }
}
