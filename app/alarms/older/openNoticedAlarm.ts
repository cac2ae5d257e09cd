import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { NoticedAlarmInputs } from './NoticedAlarm'

const NoticedAlarm = lazyScreen(() => import('./NoticedAlarm'), 'NoticedAlarm')

/** Opens the alarm that a notice names. */
export const openNoticedAlarm = (navigation: Navigation, passProps: NoticedAlarmInputs): void =>
  pushScene(navigation, { id: 'alarm_detail', component: NoticedAlarm, passProps })
