import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { NodeTicketsInputs } from './NodeTickets'

const NodeTickets = lazyScreen(() => import('./NodeTickets'), 'NodeTickets')

/** Opens the work orders of a node: what is to do there, or what was done. */
export const openNodeTickets = (navigation: Navigation, passProps: NodeTicketsInputs): void =>
  pushScene(navigation, {
    id: passProps.kind === 'open' ? 'ticketing' : 'tending',
    component: NodeTickets,
    passProps,
  })
