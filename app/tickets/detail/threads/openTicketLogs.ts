import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { ThreadInputs } from './ThreadScreen'

const LogScreen = lazyScreen(() => import('./ThreadScreen'), 'LogScreen')

/** All work logs of an order, on a screen of their own. */
export const openTicketLogs = (navigation: Navigation, passProps: ThreadInputs): void =>
  pushScene(navigation, { id: 'ticket_log', component: LogScreen, passProps })
