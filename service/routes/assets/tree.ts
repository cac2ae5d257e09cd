import { bodyOf, ID } from '../../bodies'
import type { AssetNode } from '../../estate/assets/nodes'
import type { Feature } from '../../feature'
import { result } from '../../replies'
import { findAsset } from './findAsset'

const toTree = (nodes: readonly AssetNode[], node: AssetNode): object => ({
  Id: node.id,
  Name: node.name,
  Type: node.type,
  SubType: node.subType,
  ParentId: node.parentId,
  IsAsset: true,
  Children: nodes.filter(({ parentId }) => parentId === node.id).map(each => toTree(nodes, each)),
})

/** A building with all that stands in it; the app asks for any other node in the same way. */
export const addTree: Feature = (cloud, estate) => {
  cloud.post<{ Params: { id: string } }>(
    '/qoxapi/api/building/:id/tree',
    { schema: bodyOf({ buildingId: ID, isFromScan: { type: 'boolean' } }) },
    ({ params, user }) => {
      const { node, nodes, customerId } = findAsset(estate, user, params.id)
      return result({ ...toTree(nodes, node), CustomerId: customerId })
    },
  )
}
