/*
 * Holds the runtime data of a device: its sections, the key of its tripping curve and, for some
 * devices, the health of the breaker. Each answer is read together with the record before it, so
 * that opened groups, an earlier curve and earlier health survive a reply that lacks them. Opening
 * or closing a section changes the held record directly, and the next read picks that state up
 * from there.
 */
import { recordsIn } from '@/app/core/common/actions'
import { heldRecord, type Held } from '@/app/core/common/heldRecord'
import { keepSame } from '@/app/core/common/keepSame'
import { isKind } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import {
  loadDeviceRuntimeSetting,
  updateMaintenExpandInfo,
} from '@/app/assets/data/actions/deviceActions'
import { toBreakerHealth, type BreakerHealth } from './deviceBreakerHealth'
import { named } from './deviceRecord'
import { forgottenWhenLeft } from './nodeClauses'
import { runtimeSections, type RuntimeReply, type RuntimeSection } from './deviceRuntimeRecord'

export type DeviceRuntime = {
  readonly data: readonly RuntimeSection[]
  /** The storage key of the picture that shows when the device trips. */
  readonly imageId?: string
  readonly smartData?: BreakerHealth
}

function curveOf(reply: RuntimeReply): string | undefined {
  // Only the first setting is asked for its curve, and only the part before the first dash counts:
  // 'LI-2' would give the key 'DeviceSettingParameters-Curve-LI'.
  const curve = recordsIn(reply, 'SettingParameters')[0]?.TrippingCurve
  return curve ? `DeviceSettingParameters-Curve-${curve.split('-')[0]}` : undefined
}

/** How a device protects, how far it has aged, and what it has been through. */
export const heldRuntime = heldRecord(
  loadDeviceRuntimeSetting,
  {
    idOf: ({ data }) => data.deviceId,
    read(payload, { data: { datas } }, before?: DeviceRuntime): DeviceRuntime {
      const reply = (payload ?? {}) as RuntimeReply
      const parameters = datas.isSmartQRV ? named(recordsIn(reply, 'AllParameters')) : []
      // keepSame hands back the earlier record where nothing has changed, so a repeated read with
      // equal content does not replace the sections.
      return keepSame(before, {
        data: runtimeSections(reply, datas, before?.data),
        imageId: curveOf(reply) ?? before?.imageId,
        smartData: parameters.length > 0 ? toBreakerHealth(parameters) : before?.smartData,
      })
    },
  },
  on => [
    forgottenWhenLeft(on),
    on(updateMaintenExpandInfo, (state: Held<DeviceRuntime>, { data: { value: section } }) => {
      // There is nothing to toggle before the first answer. After it, the section is found by its
      // key, and its present state is read from the record, not from the action.
      if (!state.record) return state
      const data = state.record.data.map(one =>
        one.key === section.key ? { ...one, isExpanded: !one.isExpanded } : one,
      )
      return { ...state, record: { ...state.record, data } }
    }),
  ],
)

export const deviceRuntimSetting: Slice<Held<DeviceRuntime>> = {
  ...heldRuntime.slice,
  // The page says so itself, and asks again in a few seconds.
  restateError: action => (isKind(action, loadDeviceRuntimeSetting.failed) ? null : action.error),
}
