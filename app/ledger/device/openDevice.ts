/*
 * Opens the device screen on the given navigation; its code is imported lazily, and the type
 * import adds nothing at run time.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { DeviceInputs } from './LedgerDeviceScreen'

const LedgerDeviceScreen = lazyScreen(() => import('./LedgerDeviceScreen'), 'LedgerDeviceScreen')

export const openDevice = (navigation: Navigation, passProps: DeviceInputs): void =>
  pushScene(navigation, { id: 'device_detail', component: LedgerDeviceScreen, passProps })
