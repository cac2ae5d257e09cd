import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { SitePickerInputs } from './SitePicker'

const SitePicker = lazyScreen(() => import('./SitePicker'), 'SitePicker')

/** Creates a work order, from the choice of its site on. */
export const openSitePicker = (navigation: Navigation, passProps: SitePickerInputs = {}): void =>
  pushScene(navigation, { id: 'create_ticket', component: SitePicker, passProps })
