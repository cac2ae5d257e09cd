import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { BoxLocationInputs } from './SwitchBoxLocationView'

const SwitchBoxLocationView = lazyScreen(
  () => import('./SwitchBoxLocationView'),
  'SwitchBoxLocationView',
)

/** Shows where a distribution box hangs. */
export const openBoxLocation = (navigation: Navigation, passProps: BoxLocationInputs): void =>
  pushScene(navigation, { id: 'location_detail', component: SwitchBoxLocationView, passProps })
