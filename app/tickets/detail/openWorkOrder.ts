import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import { isOrderId } from './orderRecord'
import type { WorkOrderInputs } from './WorkOrderDetail'

const WorkOrderDetail = lazyScreen(() => import('./WorkOrderDetail'), 'WorkOrderDetail')

/** Opens a work order of the older service. What a link names wrongly opens nothing. */
export function openWorkOrder(navigation: Navigation, inputs: WorkOrderInputs): void {
  if (!isOrderId(inputs.ticketId, inputs.fromHex)) return
  pushScene(navigation, { id: 'ticket_detail', component: WorkOrderDetail, passProps: inputs })
}
