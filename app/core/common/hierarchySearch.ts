/** What the search reads of a node of the customer's hierarchy list. */
export type SearchableNode = {
  readonly id: number
  /** Missing, null or 0 for a root. */
  readonly parentId?: number | null
  readonly name?: string | null
  /** "site" marks a site. */
  readonly labels?: readonly string[] | null
}

type NodesById<N> = ReadonlyMap<number | null | undefined, N>

function withAncestors<N extends SearchableNode>(selected: readonly N[], nodes: NodesById<N>): N[] {
  const ids = new Set(selected.map(node => node.id))
  const found = [...selected]
  // The list grows while it is walked, so that parents bring their own parents.
  for (const node of found) {
    const parent = nodes.get(node.parentId)
    if (!parent || ids.has(parent.id)) continue
    ids.add(parent.id)
    found.push(parent)
  }
  return found
}

/**
 * The nodes whose names contain the text, with all their ancestors, by ascending id.
 * With `sitesOnly`, only the sites and what lies above them are searched.
 */
export function searchTree<N extends SearchableNode>(
  nodes: readonly N[],
  text?: string,
  sitesOnly?: boolean,
): readonly N[]
export function searchTree<N extends SearchableNode>(
  nodes: readonly N[] | undefined,
  text?: string,
  sitesOnly?: boolean,
): readonly N[] | undefined
export function searchTree<N extends SearchableNode>(
  nodes: readonly N[] | undefined,
  text = '',
  sitesOnly = true,
): readonly N[] | undefined {
  if (!nodes?.length) return nodes
  const nodesById: NodesById<N> = new Map(nodes.map(node => [node.id, node]))
  const sites = () => nodes.filter(node => node.labels?.includes('site'))
  const searched = sitesOnly ? withAncestors(sites(), nodesById) : nodes
  const named = searched.filter(node => node.name?.includes(text))
  return withAncestors(named, nodesById).sort((a, b) => a.id - b.id)
}
