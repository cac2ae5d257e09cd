import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { TicketDetailInputs } from './TicketDetail'

const TicketDetail = lazyScreen(() => import('./TicketDetail'), 'TicketDetail')

export const openTicketDetail = (navigation: Navigation, passProps: TicketDetailInputs): void =>
  pushScene(navigation, { id: 'inventory_ticket_detail', component: TicketDetail, passProps })
