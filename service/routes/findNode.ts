import type { Estate } from '../estate/estate'
import { customerOfNode, nodesHeldBy, type HierarchyNode } from '../estate/hierarchy'
import type { User } from '../estate/users'
import { ownCustomer, refuse } from '../feature'

/** A node that this user holds rights to. */
export function findNode(estate: Estate, user: User, nodeId: number | string): HierarchyNode {
  const id = Number(nodeId)
  const nodes = estate.hierarchy(ownCustomer(user, customerOfNode(id)))
  const node = nodes.find(held => held.id === id)
  if (!node) throw refuse(404, 'This node does not stand in the ledger.')
  if (!nodesHeldBy(user, nodes).has(id)) throw refuse(403, 'This node is not yours.')
  return node
}
