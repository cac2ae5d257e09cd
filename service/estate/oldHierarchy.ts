import type { HierarchyNode } from './hierarchy'
import type { OrderAsset } from './workOrder'

// The first generation numbers the kinds of nodes, and sends trees where the present service
// sends lists.

const TYPES = { qy: 1, jz: 2, pds: 3, pdg: 4, sb: 5 } as const
export const PANEL = TYPES.pdg
export const DEVICE = TYPES.sb

export type OldNode = {
  readonly Id: number
  readonly Name: string
  readonly Type: number
  readonly SubType: number
  readonly IsAsset: boolean
  readonly Children: readonly OldNode[]
}

/** What stands below a node, down to the given type. */
export const treeBelow = (
  nodes: readonly HierarchyNode[],
  parentId: number,
  deepest: number,
): OldNode[] =>
  nodes
    .filter(node => node.parentId === parentId && TYPES[node.type] <= deepest)
    .map(node => toTree(nodes, node, deepest))

const toTree = (
  nodes: readonly HierarchyNode[],
  { id, name, type }: HierarchyNode,
  deepest: number,
): OldNode => ({
  Id: id,
  Name: name,
  Type: TYPES[type],
  SubType: 0,
  IsAsset: true,
  Children: treeBelow(nodes, id, deepest),
})

/** The tree of one node, as the list of its roots. */
export const treeOf = (nodes: readonly HierarchyNode[], id: number, deepest: number): OldNode[] =>
  nodes.filter(node => node.id === id).map(node => toTree(nodes, node, deepest))

export function buildingOf(nodes: readonly HierarchyNode[], node: HierarchyNode): HierarchyNode {
  const parent = nodes.find(({ id }) => id === node.parentId)
  return node.type === 'jz' || !parent ? node : buildingOf(nodes, parent)
}

export const toAsset = ({ id, name, type }: HierarchyNode): OrderAsset => ({
  HierarchyId: id,
  HierarchyName: name,
  HierarchyType: TYPES[type],
  IsAsset: true,
  SubType: 0,
  Lat: 30.8886,
  Lng: 121.9291,
})
