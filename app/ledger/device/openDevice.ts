import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { DeviceInputs } from './DeviceScreen'

const DeviceScreen = lazyScreen(() => import('./DeviceScreen'), 'DeviceScreen')

export const openDevice = (navigation: Navigation, passProps: DeviceInputs): void =>
  pushScene(navigation, { id: 'device_detail', component: DeviceScreen, passProps })
