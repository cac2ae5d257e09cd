import { placeTrace } from '@/app/core/common/placeTrace'
import type { NodeInputs } from './NodeFrame'

/** Where a node is, as events name it. */
export const placeOfNode = ({ node, customerId, customerName }: NodeInputs) =>
  placeTrace({ customerId, customerName, buildId: node.BuildingId, buildName: node.BuildName })
