import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { AdministratorInputs } from './AdministratorCard'

const AdministratorCard = lazyScreen(() => import('./AdministratorCard'), 'AdministratorCard')

/** Opens the card of somebody who looks after a room. */
export const openAdministrator = (navigation: Navigation, passProps: AdministratorInputs): void =>
  pushScene(navigation, { id: 'assets_admin', component: AdministratorCard, passProps })
