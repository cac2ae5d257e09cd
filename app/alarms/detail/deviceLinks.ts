import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { isCommunication, isOfDevice, subjectOf } from '@/app/alarms/alarmRules'
import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'

/** Without an id it only names something. */
export type DeviceLink = { readonly id?: Id; readonly name: string }

/** The devices of an alarm that the ledger can show. */
export function devicesOf(alarm: AlarmRecord): readonly DeviceLink[] {
  const { hierarchyId, hierarchyName } = alarm
  if (isCommunication(alarm)) {
    const id = isOfDevice(alarm) ? (hierarchyId ?? undefined) : undefined
    return [{ id, name: subjectOf(alarm) }]
  }
  const own = hierarchyId && hierarchyName ? [{ id: hierarchyId, name: hierarchyName }] : []
  const above = recordsIn(alarm, 'hierarchies').map(({ id, name }) => ({
    id: id ?? undefined,
    name: name || '-',
  }))
  return [...own, ...above]
}
