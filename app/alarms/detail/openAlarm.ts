import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { AlarmInputs } from './AlarmInfoView'

const AlarmInfoView = lazyScreen(() => import('./AlarmInfoView'), 'AlarmInfoView')

export const openAlarm = (navigation: Navigation, passProps: AlarmInputs): void =>
  pushScene(navigation, { id: 'alarm_detail', component: AlarmInfoView, passProps })
