import { bodyOf, ID } from '../../bodies'
import { CUSTOMERS } from '../../estate/customers'
import { customersOf } from '../../estate/estate'
import { nodesHeldBy, type HierarchyNode } from '../../estate/hierarchy'
import { DEVICE, PANEL, treeBelow, treeOf } from '../../estate/oldHierarchy'
import type { User } from '../../estate/users'
import { ORDER } from '../../estate/workOrder'
import { executorsAt, ordersOf } from '../../estate/workOrders'
import { ownCustomer, type Feature } from '../../feature'
import { answer, result } from '../../replies'
import { customersAsked, numberList } from './pages'

/** The numbers of nodes begin with their customer's. */
const customerOfNode = (id: number) => Math.floor(id / 1000)

/** What the pickers of the ticket screens offer: people, customers, buildings and devices. */
export const addTicketPlaces: Feature = (cloud, estate) => {
  const heldNodes = (user: User, customerId: number) => {
    const nodes = estate.hierarchy(ownCustomer(user, customerId))
    const held = nodesHeldBy(user, nodes)
    return nodes.filter(({ id }) => held.has(id))
  }

  const workload = ({ id, realName }: User) => {
    const own = CUSTOMERS.flatMap(customer => ordersOf(estate, customer.id)).filter(order =>
      order.Executors.some(({ UserId }) => UserId === id),
    )
    const countOf = (status: number) => own.filter(({ Status }) => Status === status).length
    return {
      userId: id,
      userName: realName,
      inProcessTicketCount: countOf(ORDER.executing),
      notStartedTicketCount: countOf(ORDER.notStarted),
    }
  }

  cloud.get<{ Querystring: { hierarchyIds?: string } }>(
    '/bff/zt/rest/ticket/edit/spotExecutors',
    request => {
      const ids = (request.query.hierarchyIds ?? '').split(',').filter(Boolean)
      const customerIds = ids.length
        ? ids.map(id => ownCustomer(request.user, customerOfNode(Number(id))))
        : customersAsked(request)
      const users = new Set(customerIds.flatMap(id => executorsAt(estate.users, id)))
      return answer([...users].map(({ id, realName }) => ({ userId: id, userName: realName })))
    },
  )

  cloud.post<{ Body: { userIds: readonly number[] } }>(
    '/bff/zt/rest/ticket/executorDetailList',
    { schema: bodyOf({ userIds: numberList }) },
    request => {
      const { userIds } = request.body
      const users = new Set(customersAsked(request).flatMap(id => executorsAt(estate.users, id)))
      // The detail of a work order names nobody, and offers whoever may execute it.
      const asked = [...users].filter(({ id }) => userIds.length === 0 || userIds.includes(id))
      return answer(asked.map(workload))
    },
  )

  cloud.get<{ Params: { customerId: string } }>(
    '/qoxapi/api/tickets/users/:customerId/:from/:to',
    ({ params, user }) =>
      result(
        executorsAt(estate.users, ownCustomer(user, params.customerId)).map(({ id, realName }) => ({
          Id: id,
          RealName: realName,
        })),
      ),
  )

  cloud.post<{ Body: { id: number | string } }>(
    '/bff/zt/rest/ticket/getChildrenByHierarchyId',
    { schema: bodyOf({ id: ID }, { isDeep: { type: 'boolean' } }) },
    ({ body, user }) => {
      const id = Number(body.id)
      const below = new Set([id])
      const isBelow = (node: HierarchyNode) => below.has(node.parentId) && below.add(node.id)
      return answer(heldNodes(user, customerOfNode(id)).filter(isBelow))
    },
  )

  cloud.get('/qoxapi/api/user/current/customers', ({ user }) =>
    result(customersOf(user).map(({ id, name }) => ({ CustomerId: id, CustomerName: name }))),
  )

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
