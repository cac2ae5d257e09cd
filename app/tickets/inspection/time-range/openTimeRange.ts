import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { TimeRangeInputs } from './TimeRangePage'

const TimeRangePage = lazyScreen(() => import('./TimeRangePage'), 'TimeRangePage')

export const openTimeRange = (navigation: Navigation, passProps: TimeRangeInputs): void =>
  pushScene(navigation, { id: 'ticket_select_datetime', component: TimeRangePage, passProps })
