/*
 * Answers the places a user can pick for a ticket, read from the hierarchy of a customer. Routes
 * that are given only a node first derive the customer from its id, and each hierarchy is fetched
 * through ownCustomer. The first two routes that list nodes keep those the user holds, while the
 * two tree routes leave the shaping to treeBelow and treeOf.
 */
import { bodyOf, ID } from '../../bodies'
import { CUSTOMERS } from '../../estate/customers'
import { customersOf } from '../../estate/estate'
import { customerOfNode, nodesHeldBy, type HierarchyNode } from '../../estate/hierarchy'
import { DEVICE, PANEL, treeBelow, treeOf } from '../../estate/oldHierarchy'
import type { User } from '../../estate/users'
import { customersAsked, ownCustomer, type Feature } from '../../feature'
import { answer, result } from '../../replies'

/** What the pickers of the ticket screens offer: customers, buildings and devices. */
export const addTicketPlaces: Feature = (cloud, estate) => {
  // Filtering keeps the order of the hierarchy, which the search for children relies on.
  const heldNodes = (user: User, customerId: number) => {
    const nodes = estate.hierarchy(ownCustomer(user, customerId))
    const held = nodesHeldBy(user, nodes)
    return nodes.filter(({ id }) => held.has(id))
  }

  cloud.post<{ Body: { id: number | string } }>(
    '/bff/zt/rest/ticket/getChildrenByHierarchyId',
    { schema: bodyOf({ id: ID }, { isDeep: { type: 'boolean' } }) },
    ({ body, user }) => {
      const id = Number(body.id)
      const below = new Set([id])
      // Collects all levels in one pass, since add returns the set, which counts as true. Asked
      // for 5, it takes node 6 with parent 5, then node 7 with parent 6. This needs parents to
      // stand before their children in the list; node 5 itself is not in the answer.
      const isBelow = (node: HierarchyNode) => below.has(node.parentId) && below.add(node.id)
      return answer(heldNodes(user, customerOfNode(id)).filter(isBelow))
    },
  )

  cloud.get('/qoxapi/api/user/current/customers', ({ user }) =>
    result(customersOf(user).map(({ id, name }) => ({ CustomerId: id, CustomerName: name }))),
  )

  // Covers all customers the request asks for, and joins their buildings into one flat list.
  cloud.post('/qoxapi/api/building/myBuildings', request => {
    const buildings = customersAsked(request).flatMap(id =>
      heldNodes(request.user, id).filter(({ type }) => type === 'jz'),
    )
    const nameOf = (id: number) => CUSTOMERS.find(customer => customer.id === id)?.name
    return result(
      buildings.map(({ id, name }) => ({
        Id: id,
        Name: name,
        CustomerId: customerOfNode(id),
        CustomerName: nameOf(customerOfNode(id)),
      })),
    )
  })

  cloud.get<{ Params: { customerId: string } }>(
    '/qoxapi/api/common/buildingtree/:customerId/false',
    ({ params, user }) => {
      // The first node serves as the root of the tree, so the hierarchy must not be empty and must
      // begin with its top node.
      const nodes = estate.hierarchy(ownCustomer(user, params.customerId))
      return result(treeBelow(nodes, nodes[0]!.id, DEVICE))
    },
  )

  cloud.get<{ Params: { userId: string; assetId: string } }>(
    '/qoxapi/api/:userId/:assetId/abovepanel/hierarchy',
    ({ params, user }) => {
      const id = Number(params.assetId)
      const nodes = estate.hierarchy(ownCustomer(user, customerOfNode(id)))
      return result(treeOf(nodes, id, PANEL))
    },
  )
}
