import dayjs from 'dayjs'
import { titled, type AlarmStep } from '@/app/alarms/detail/stepRules'
import { recordsIn } from '@/app/core/common/actions'
import { idTrace } from '@/app/core/common/placeTrace'
import { toFixed } from '@/app/ui/format/unitFormatter'
import type { LogEntry, OlderAlarm } from './olderAlarm'

const POWER_FACTOR = '功率因数'

/** The measured value as it is read on the instrument. */
export function readingOf({ Parameter, ActualValue }: OlderAlarm): string {
  const text = String(ActualValue ?? '')
  const number = Number(text)
  if (Number.isNaN(number)) return text
  if (number === 0 || !Parameter) return '-'
  if (!text.includes('.')) return text
  return String(toFixed(number, Parameter.includes(POWER_FACTOR) ? 2 : 1))
}

/** A line for each level of the place, from the site down. */
const placeOf = ({ Paths }: OlderAlarm): string =>
  (Paths ?? []).filter(Boolean).reverse().join('\n')

/** What is wrong, since when and where. */
export function factsOf(alarm: OlderAlarm): readonly (readonly [label: string, text: string])[] {
  const { Parameter, ThresholdValue, Uom, AlarmTime, Customer } = alarm
  const unit = Uom || '-'
  return [
    ['点位', Parameter || '-'],
    ['数据', `${readingOf(alarm)}${unit}（设定值:${ThresholdValue || '-'}${unit}）`],
    ['时间', AlarmTime ? dayjs(AlarmTime).format('YYYY年M月D日 HH:mm:ss') : '-'],
    ['位置', placeOf(alarm) || '-'],
    ...(Customer?.Name ? [['客户', Customer.Name] as const] : []),
  ]
}

/** What has happened to the alarm, the first first. */
export function stepsOf(alarm: OlderAlarm): readonly AlarmStep[] {
  const { AlarmTime, AlarmUser, SecureTime, SecureUser } = alarm
  const end = SecureUser ? '报警已手动解除' : '报警已自动解除，现场数据已正常'
  const log: readonly LogEntry[] = [
    { Timestamp: AlarmTime, Content: '发生报警', RealName: AlarmUser },
    ...recordsIn(alarm, 'Status'),
    { Timestamp: SecureTime, Content: end, RealName: SecureUser },
  ]
  return log
    .flatMap(({ Timestamp, Content, RealName }) =>
      Timestamp ? [{ title: titled(RealName, Content ?? ''), time: dayjs(Timestamp).unix() }] : [],
    )
    .sort((one, other) => one.time - other.time)
}

const TRIP = '故障跳闸'

export const tripOf = (alarm: OlderAlarm) =>
  alarm.Code === TRIP ? recordsIn(alarm, 'TripDetails') : []

const GRADES = ['', '低级', '中级', '高级']

/** An alarm as events name it. */
export const alarmTrace = (alarm: OlderAlarm) => ({
  issue_grade: GRADES[alarm.Level ?? -1],
  issue_status: alarm.SecureTime ? '已解除' : '未解除',
  start_time: alarm.AlarmTime ? dayjs(alarm.AlarmTime).format('YYYY-MM-DD') : '',
  position: placeOf(alarm),
  customer_id: idTrace(alarm.Customer?.Id ?? alarm.newer?.customerId),
  customer_name: alarm.Customer?.Name ?? '',
})
