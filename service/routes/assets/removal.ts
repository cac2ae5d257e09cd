import type { FastifyInstance } from 'fastify'
import { bodyOf, ID } from '../../bodies'
import { NODE } from '../../estate/assets/nodes'
import type { Estate } from '../../estate/estate'
import { need } from '../../feature'
import { result } from '../../replies'
import { FAULT, findAsset, needRight } from './findAsset'

/** Takes away a node that people have entered, once nothing stands below it. */
export function addRemoval(
  cloud: FastifyInstance,
  estate: Estate,
  family: 'room' | 'panel' | 'device' | 'Circuit',
): void {
  const type = NODE[family === 'Circuit' ? 'circuit' : family]
  cloud.post<{ Params: { id: string } }>(
    `/qoxapi/api/${family}/delete/:id`,
    { schema: bodyOf({ id: ID }) },
    ({ params, user }) => {
      needRight(user, 'change')
      const { node, nodes } = findAsset(estate, user, params.id, type)
      // Devices come in by a scan as well.
      need(node.isLogbook || type === NODE.device, FAULT.noRight)
      need(!nodes.some(({ parentId }) => parentId === node.id), FAULT.hasChildren)
      nodes.splice(nodes.indexOf(node), 1)
      return result(true)
    },
  )
}
