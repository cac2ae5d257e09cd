import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { HistoryInputs } from './HistoryScreen'

const HistoryScreen = lazyScreen(() => import('./HistoryScreen'), 'HistoryScreen')

export const openHistory = (navigation: Navigation, passProps: HistoryInputs): void =>
  pushScene(navigation, { id: 'history_view', component: HistoryScreen, passProps })
