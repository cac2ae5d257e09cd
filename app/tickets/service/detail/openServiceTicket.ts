import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { ServiceTicketInputs } from './ServiceTicketDetail'

const ServiceTicketDetail = lazyScreen(() => import('./ServiceTicketDetail'), 'ServiceTicketDetail')

/** Opens a logbook ticket. */
export const openServiceTicket = (navigation: Navigation, passProps: ServiceTicketInputs): void =>
  pushScene(navigation, { id: 'service_ticket_detail', component: ServiceTicketDetail, passProps })
