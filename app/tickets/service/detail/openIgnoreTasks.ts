import type { Id } from '@/app/core/common/id'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const IgnoreTaskView = lazyScreen(() => import('./IgnoreTaskView'), 'IgnoreTaskView')

/** Opens the choice of the tasks that a ticket goes without. */
export const openIgnoreTasks = (navigation: Navigation, passProps: { ticketId: Id }): void =>
  pushScene(navigation, { id: 'ignore_task_view', component: IgnoreTaskView, passProps })
