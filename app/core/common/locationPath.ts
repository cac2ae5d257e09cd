import type { Id } from './id'

type PlacedNode = {
  readonly id: Id
  /** Missing, null or 0 for a root. */
  readonly parentId?: Id | null
  readonly name?: string | null
}

/** Answers the nodes from the top of the hierarchy down to a node, itself last. */
export function pathFinder<N extends PlacedNode>(nodes: readonly N[]) {
  const byId = new Map(nodes.map(node => [String(node.id), node]))
  return (id: Id | null | undefined): readonly N[] => {
    const passed = new Set<N>()
    let node = byId.get(String(id))
    // A node that names one below it as its parent would lead round and round.
    while (node && !passed.has(node)) {
      passed.add(node)
      node = byId.get(String(node.parentId))
    }
    return [...passed].reverse()
  }
}

/** Answers the names on that path. */
export function locationFinder(nodes: readonly PlacedNode[]) {
  const pathTo = pathFinder(nodes)
  return (id: Id | null | undefined): readonly string[] => pathTo(id).map(({ name }) => name ?? '')
}
