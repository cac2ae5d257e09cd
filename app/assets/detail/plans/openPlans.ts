import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { PlanningInputs } from './PlanningView'

const PlanningView = lazyScreen(() => import('./PlanningView'), 'PlanningView')

/** Opens the maintenance plans in progress of a node. */
export const openPlans = (navigation: Navigation, passProps: PlanningInputs): void =>
  pushScene(navigation, { id: 'assets_planning', component: PlanningView, passProps })
