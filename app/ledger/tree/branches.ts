import type { HierarchyNode } from '@/app/core/session/commonSlice'

/** A node at its place in the tree. */
export type Branch = {
  readonly node: HierarchyNode
  /** 0 is the top. */
  readonly depth: number
  /** How many branches stand below it, at any depth. */
  readonly size: number
}

type Nodes = readonly HierarchyNode[]

const ROOT = 0

function byParent(nodes: Nodes): Map<unknown, HierarchyNode[] | undefined> {
  const children = new Map<unknown, HierarchyNode[] | undefined>()
  for (const node of nodes) {
    const siblings = children.get(node.parentId)
    if (siblings) siblings.push(node)
    else children.set(node.parentId, [node])
  }
  return children
}

/** The whole tree, each node before those below it. Siblings keep their order. */
export function branchesOf(nodes: Nodes): readonly Branch[] {
  const children = byParent(nodes)
  const branches: Branch[] = []
  const grow = (parentId: unknown, depth: number) => {
    const siblings = children.get(parentId)
    if (!siblings) return
    // Taken once only: a node that names one below it as its parent would lead round and round.
    children.set(parentId, undefined)
    for (const node of siblings) {
      const branch = { node, depth, size: 0 }
      const place = branches.push(branch)
      grow(node.id, depth + 1)
      branch.size = branches.length - place
    }
  }
  grow(ROOT, 0)
  return branches
}

/** What is left when nothing below a folded node shows. */
export function unfolded(
  branches: readonly Branch[],
  folded: ReadonlySet<number>,
): readonly Branch[] {
  if (folded.size === 0) return branches
  const shown: Branch[] = []
  for (let place = 0; place < branches.length; place += 1) {
    const branch = branches[place]!
    shown.push(branch)
    if (folded.has(branch.node.id)) place += branch.size
  }
  return shown
}
