import { lazyScreen } from '@/app/ui/scene/lazyScreen'

export { configCookie, updateInventoryCustomerId } from './service/session'

// The main frame reads this file at its start, and the screens load when they are first shown.
export const TicketList = lazyScreen(() => import('./list/TicketList'), 'TicketList')
