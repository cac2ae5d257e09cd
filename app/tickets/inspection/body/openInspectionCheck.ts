import { orderRights } from '@/app/tickets/detail/body/nextButtons'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import { isUnderWay } from './entries'
import type { CheckPageInputs } from './InspectionCheckPage'

const InspectionCheckPage = lazyScreen(() => import('./InspectionCheckPage'), 'InspectionCheckPage')

/** Those who carry the inspection out fill in its checks while it is under way. Others read them. */
export function openInspectionCheck(
  navigation: Navigation,
  inputs: Omit<CheckPageInputs, 'canEdit'>,
): void {
  const canEdit = isUnderWay(inputs.order) && orderRights().mayExecute
  const passProps = { ...inputs, canEdit }
  pushScene(navigation, { id: 'ticket_check', component: InspectionCheckPage, passProps })
}
