import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { CheckInputs } from './CheckScreen'

const CheckScreen = lazyScreen(() => import('./CheckScreen'), 'CheckScreen')

export const openCheck = (navigation: Navigation, passProps: CheckInputs): void =>
  pushScene(navigation, { id: 'ticket_pd', component: CheckScreen, passProps })
