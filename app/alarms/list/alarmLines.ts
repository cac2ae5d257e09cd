import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { isCommunication, locationOf, subjectOf, timeText } from '@/app/alarms/alarmRules'
import { localStr } from '@/app/core/texts/localization'

/** The device, and the levels of the hierarchy above it. */
function devicesOf({ deviceName, hierarchies }: AlarmRecord): string {
  const above = hierarchies?.map(({ name }) => name).join('、') ?? ''
  return (deviceName ? `${deviceName} ` : '-') + above
}

/** What a row says below its title: whose alarm it is, where, and since when. */
export function linesOf(alarm: AlarmRecord): readonly string[] {
  const lines = isCommunication(alarm)
    ? [
        ['lang_alarm_device', subjectOf(alarm)],
        ['lang_alarm_info_gateway', alarm.gatewayName || '-'],
      ]
    : [['lang_alarm_info_device', devicesOf(alarm)]]
  return [
    ...lines,
    ['lang_alarm_info_location', locationOf(alarm, ',')],
    ['lang_alarm_info_create_time', timeText(alarm.alarmTime)],
  ].map(([label, text]) => `${localStr(label!)}:  ${text}`)
}
