/*
 * Holds the detail of a device and keeps it in step with what the user saves. A load builds the
 * record from the reply and the record before it; saved temperatures and edits by hand are then
 * merged into that record without another load. Failures of loading and of saving are put into
 * words by separate tables.
 */
import { failureTable } from '@/app/core/common/failureTable'
import { heldRecord } from '@/app/core/common/heldRecord'
import {
  loadDeviceDetail,
  manualUpdateDevice,
  saveDeviceEnv,
} from '@/app/assets/data/actions/deviceActions'
import { toDeviceDetail, type DeviceDetail, type DeviceReply } from './deviceRecord'
import { changed, nodeClauses, savedEnvironment } from './nodeClauses'
import { NODE_GONE, withSaveFailures } from './nodeFailures'

const REFUSED = {
  '050001207024': '您目前还没有查看该资产的权限，\n请联系系统管理员给您授权',
  '050001251009': '无查看资产权限，联系管理员',
}
/**
 * The same refusals are shown in different places: for 'alert', the code '050001251009' maps to {
 * alert: '无查看资产权限，联系管理员' }. Loading uses 'screen', saving 'alert'.
 */
const refusedAs = (place: 'screen' | 'alert') =>
  Object.fromEntries(Object.entries(REFUSED).map(([code, text]) => [code, { [place]: text }]))

export const heldDevice = heldRecord(
  loadDeviceDetail,
  {
    idOf: ({ body }) => body.deviceId,
    // An empty reply leaves no record at all, rather than a device without content.
    read: (reply, { body }, before?: DeviceDetail) =>
      reply ? toDeviceDetail(reply as DeviceReply, body.deviceId, before) : undefined,
    failures: failureTable({ ...NODE_GONE, ...refusedAs('screen') }),
  },
  on => [
    ...nodeClauses(on, 'device'),
    on(saveDeviceEnv.answered, (state, action) =>
      changed(state, action.body.DeviceId, device => ({
        ...device,
        envObj: savedEnvironment(action),
      })),
    ),
    // The editor can be opened again before the device has loaded.
    on(manualUpdateDevice.answered, (state, { body }) =>
      changed(state, body.Id, device => ({ ...device, detail: { ...device.detail, ...body } })),
    ),
  ],
)

export const deviceDetailData = withSaveFailures(
  heldDevice.slice,
  saveDeviceEnv,
  failureTable(refusedAs('alert')),
)
