/*
 * Turns a node id from a request into the node, its customer's nodes and the customer id, and
 * refuses on the way if the node is missing, of another type or outside the places the user holds.
 * Privileges are a separate matter: routes that change something call needRight as well.
 */
import { assetsOf, NODE, type AssetNode } from '../../estate/assets/nodes'
import type { Estate } from '../../estate/estate'
import { customerOfNode, nodesHeldBy } from '../../estate/hierarchy'
import type { User } from '../../estate/users'
import { need, ownCustomer } from '../../feature'

export const FAULT = {
  noRight: '040001307022',
  notYours: '040000307009',
  deleted: '404',
  hasChildren: '050001201007',
  nameTaken: '050001201005',
} as const

/** The services of rooms and of devices have codes of their own. */
const NOT_YOURS: Readonly<Record<number, string>> = {
  [NODE.room]: FAULT.noRight,
  [NODE.device]: '050001251009',
}

const RIGHTS = { edit: '2105', change: '2176' } as const

export const needRight = (user: User, right: keyof typeof RIGHTS) =>
  need(user.privileges.includes(RIGHTS[right]), FAULT.noRight)

/** The nodes of the first generation around one of them, and that one itself. */
export function findAsset(estate: Estate, user: User, nodeId: number | string, type?: number) {
  const id = Number(nodeId)
  const customerId = ownCustomer(user, customerOfNode(id))
  const nodes = assetsOf(estate, customerId)
  const byId = (asked: number) => nodes.find(node => node.id === asked)
  const node = byId(id)
  need(node && (type === undefined || node.type === type), FAULT.deleted)
  const held = nodesHeldBy(user, estate.hierarchy(customerId))
  // Climbs from the node through its parents until one is held; a parent that is not in the list
  // ends the climb with false.
  const isHeld = (place: AssetNode | undefined): boolean =>
    place !== undefined && (held.has(place.id) || isHeld(byId(place.parentId)))
  // Node types without an entry of their own fall back to notYours.
  need(isHeld(node), NOT_YOURS[node.type] ?? FAULT.notYours)
  return { node, nodes, customerId }
}

export type Found = ReturnType<typeof findAsset>
