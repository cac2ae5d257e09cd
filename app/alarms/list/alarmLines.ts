import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { isCommunication, locationOf, momentOf, namesIn, subjectOf } from '@/app/alarms/alarmRules'
import { localStr, type TextKey } from '@/app/core/texts/localization'

/** The device, and the levels of the hierarchy above it. */
const devicesOf = (alarm: AlarmRecord): string =>
  (alarm.deviceName ? `${alarm.deviceName} ` : '-') + namesIn(alarm, 'hierarchies').join('、')

/** What a row says below its title: whose alarm it is, where, and since when. */
export function linesOf(alarm: AlarmRecord): readonly string[] {
  const lines: readonly (readonly [TextKey, string])[] = isCommunication(alarm)
    ? [
        ['lang_alarm_device', subjectOf(alarm)],
        ['lang_alarm_info_gateway', alarm.gatewayName || '-'],
      ]
    : [['lang_alarm_info_device', devicesOf(alarm)]]
  const all: typeof lines = [
    ...lines,
    ['lang_alarm_info_location', locationOf(alarm, ',')],
    ['lang_alarm_info_create_time', momentOf(alarm.alarmTime)],
  ]
  return all.map(([label, text]) => `${localStr(label)}:  ${text}`)
}
