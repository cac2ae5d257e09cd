import { updateLogbookDevice } from '@/app/assets/data/actions/deviceActions'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { DeviceInputs } from './device/DeviceInfoEditor'
import { openNameEditor } from './openNameEditor'

const DeviceInfoEditor = lazyScreen(() => import('./device/DeviceInfoEditor'), 'DeviceInfoEditor')

const ENTERED_BY_HAND = 9

type Inputs = DeviceInputs & {
  /** A scan has just added the device: it gets a name alone. */
  readonly scanAdd?: boolean
}

/** Only a device that somebody has entered by hand has a ledger to edit; others get a new name. */
export function openDeviceEditor(navigation: Navigation, { scanAdd, ...inputs }: Inputs): void {
  const { id, device, ...edit } = inputs
  if (Number(device.JoinType) === ENTERED_BY_HAND && !scanAdd) {
    pushScene(navigation, { id: 'asset_name_edit', component: DeviceInfoEditor, passProps: inputs })
  } else {
    openNameEditor(navigation, { ...edit, id, rename: name => updateLogbookDevice(id, name) })
  }
}
