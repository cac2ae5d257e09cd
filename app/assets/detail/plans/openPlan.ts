/*
 * Opens one maintenance plan as a scene.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { PlanInputs } from './PlanDetail'

const PlanDetail = lazyScreen(() => import('./PlanDetail'), 'PlanDetail')

/**
 * The inputs name the plan by its pid; the screen gets the record itself.
 */
export const openPlan = (navigation: Navigation, passProps: PlanInputs): void =>
  pushScene(navigation, { id: 'plan_detail', component: PlanDetail, passProps })
