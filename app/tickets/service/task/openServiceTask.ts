/*
 * Pushes the screen that fits a task key, handing the ticket id and the key on as its props. Both
 * screens are reached through dynamic imports, so this module can be imported without running
 * theirs first.
 */
import type { Id } from '@/app/core/common/id'
import { PROTECTION } from '@/app/tickets/service/model/serviceTaskModel'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

export type ServiceTaskInputs = {
  readonly ticketId: Id
  /** Of the task in the ticket's content. */
  readonly taskKey: string
}

const ServiceTaskView = lazyScreen(() => import('./ServiceTaskView'), 'ServiceTaskView')
const ServiceTaskProtectionView = lazyScreen(
  () => import('@/app/tickets/service/protection/ServiceTaskProtectionView'),
  'ServiceTaskProtectionView',
)

/** Opens one task of a logbook ticket. */
export function openServiceTask(navigation: Navigation, passProps: ServiceTaskInputs): void {
  // Just this one key has a screen of its own. Any other key, even an unknown one, opens the
  // general task screen.
  if (passProps.taskKey === PROTECTION)
    pushScene(navigation, {
      id: 'service_task_protection_view',
      component: ServiceTaskProtectionView,
      passProps,
    })
  else pushScene(navigation, { id: 'service_task_view', component: ServiceTaskView, passProps })
}
