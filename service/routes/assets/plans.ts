/*
 * Finds maintenance plans by the node they cover, and single plans by id. The search accepts a
 * plan if one of its assets is in the set idsBelow gives for the node, so a plan for a device also
 * turns up when its room is asked for.
 */
import { bodyOf, ID, NUMBER } from '../../bodies'
import { idsBelow } from '../../estate/assets/nodes'
import { customerOfPlan, plansOf } from '../../estate/assets/plans'
import { need, ownCustomer, type Feature } from '../../feature'
import { result } from '../../replies'
import { FAULT, findAsset } from './findAsset'

type Asked = { readonly HierarchyIds: readonly [number | string] }

/** The maintenance plans that cover a node, and each of them. */
export const addPlans: Feature = (cloud, estate) => {
  cloud.post<{ Body: Asked }>(
    '/qoxapi/api/maintainplan/search',
    {
      schema: bodyOf({
        IsFinished: { type: 'boolean' },
        CurrentPage: NUMBER,
        ItemsPerPage: NUMBER,
        HierarchyIds: { type: 'array', items: ID, minItems: 1 },
      }),
    },
    ({ body, user }) => {
      // minItems in the schema guarantees this first id; further ids are not looked at.
      const { node, nodes, customerId } = findAsset(estate, user, body.HierarchyIds[0])
      const ids = idsBelow(nodes, node.id)
      const Items = plansOf(estate, customerId)
        .filter(({ AssetMaintains }) => AssetMaintains.some(each => ids.has(each.HierarchyId)))
        .map(({ Id, Title, Content, Intervals }) => ({ Id, Title, Content, Intervals }))
      return result({ Items })
    },
  )

  cloud.get<{ Params: { id: string } }>('/qoxapi/api/maintainplan/:id', ({ params, user }) => {
    const id = Number(params.id)
    // The plan's id leads to its customer, and ownCustomer sees that id before the customer's
    // plans are searched.
    const plan = plansOf(estate, ownCustomer(user, customerOfPlan(id))).find(({ Id }) => Id === id)
    need(plan, FAULT.deleted)
    return result(plan)
  })
}
