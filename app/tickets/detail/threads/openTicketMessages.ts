import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { ThreadInputs } from './ThreadScreen'

const MessageScreen = lazyScreen(() => import('./ThreadScreen'), 'MessageScreen')

/** What was said about an order. Opening it marks the messages as read. */
export const openTicketMessages = (navigation: Navigation, passProps: ThreadInputs): void =>
  pushScene(navigation, { id: 'ticket_msg', component: MessageScreen, passProps })
