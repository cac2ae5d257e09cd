import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { DeviceInputs } from './DeviceForm'

const DeviceForm = lazyScreen(() => import('./DeviceForm'), 'DeviceForm')

export const openDeviceForm = (navigation: Navigation, passProps: DeviceInputs): void =>
  pushScene(navigation, { id: 'device_add', component: DeviceForm, passProps })
