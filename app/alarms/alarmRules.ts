/*
 * Turns the raw fields of an alarm into what the screens show: colour and letter of its level,
 * duration, measured value, subject, location and moment. The functions keep no state, and those
 * that need the present time are handed it as `now`. Times in a record are seconds, whereas `now`
 * is in milliseconds. Missing data mostly ends as a dash or an empty text.
 */
import { shownTime } from '@/app/ui/format/shownTime'
import { recordsIn } from '@/app/core/common/actions'
import { localStr } from '@/app/core/texts/localization'
import { appTheme } from '@/app/ui/theme/appTheme'
import { AlarmType, STATUS, type AlarmInfo, type AlarmRecord } from './alarmRecords'

/**
 * Holds names of theme colours and texts, not their values, so both are looked up at each call.
 */
const LEVELS = {
  3: ['vhErrorNormal', 'lang_alarm_level_h'],
  2: ['vhWarningNormal', 'lang_alarm_level_m'],
  1: ['vhInfoNormal', 'lang_alarm_level_l'],
} as const

/** The colour tells how urgent it is; what is over is grey. */
export function configLevel({ level, businessStatus }: AlarmRecord) {
  // The cast lets a missing or unknown level through; the empty array then leaves `color` and
  // `text` undefined.
  const [color, text] = LEVELS[level as keyof typeof LEVELS] ?? []
  const isOver = businessStatus === STATUS.resolved
  return {
    color: isOver || !color ? appTheme.vhTextDisabled : appTheme[color],
    levelText: text ? localStr(text) : '',
  }
}

/**
 * Must stay in the order of `counts` in `formatAlarmTime`, which pairs them by index.
 */
const UNITS = [
  'lang_alarm_time_format_year',
  'lang_alarm_time_format_month',
  'lang_alarm_time_format_day',
  'lang_alarm_time_format_hour',
  'lang_alarm_time_format_minute',
  'lang_alarm_time_format_second',
] as const

const DAY = 86_400
/** 400 years have 146,097 days. */
const DAYS_OF_MONTH = 146_097 / 4800

/** How long it lasted, or has lasted by now (ms); empty under a second. */
export function formatAlarmTime(start: number, end: number | undefined, now: number): string {
  // An `end` of 0 counts as missing. A start after the end gives 0, not a negative span.
  const seconds = Math.max(0, Math.trunc((end || now / 1000) - start))
  const days = Math.trunc(seconds / DAY)
  const months = Math.trunc(days / DAYS_OF_MONTH)
  // The days taken up by whole months are rounded up, which never exceeds `days`, as that is a
  // whole number. So 365 days are 11 months and 30 days (365 - 335), and 366 are exactly one year.
  const counts = [
    Math.trunc(months / 12),
    months % 12,
    days - Math.ceil(months * DAYS_OF_MONTH),
    Math.trunc(seconds / 3600) % 24,
    Math.trunc(seconds / 60) % 60,
    seconds % 60,
  ]
  // Units that are zero are left out, also in the middle: a day and a second read "1d1s".
  return counts
    .map((count, unit) => (count > 0 ? `${count}${localStr(UNITS[unit]!)}` : ''))
    .join('')
}

/**
 * A resolved alarm whose `info` has not come yet gets a dash, for counting up to `now` would show
 * a time that still grows.
 */
export function durationOf(alarm: AlarmRecord, info: AlarmInfo | undefined, now: number): string {
  const { businessStatus, alarmTime } = alarm
  if (!alarmTime) return '-'
  if (businessStatus === STATUS.active) return formatAlarmTime(alarmTime, undefined, now)
  return info?.resetTime ? formatAlarmTime(alarmTime, info.resetTime, now) : '-'
}

const DEVICE_OFFLINE = 501

/**
 * `Number` makes the text "501" match as well; a missing type becomes 0 or NaN and does not.
 */
export const isOfDevice = ({ type }: AlarmRecord): boolean => Number(type) === DEVICE_OFFLINE
export const isCommunication = ({ alarmType }: AlarmRecord): boolean => alarmType === AlarmType.tx

/** The service writes a missing unit in three ways. */
export const unitOf = ({ enUnit }: AlarmRecord): string =>
  enUnit && enUnit !== 'null' ? enUnit : ''

/**
 * `??` keeps a measured 0, which a test for truth would turn into a dash.
 */
export const measuredOf = (alarm: AlarmRecord, missingUnit = ''): string =>
  `${alarm.name ?? ''}: ${alarm.actualValue ?? '-'}${unitOf(alarm) || missingUnit}`

/** What a communication alarm is about. */
export const subjectOf = (alarm: AlarmRecord): string =>
  (isOfDevice(alarm) ? alarm.deviceName : alarm.subjectName) || '-'

/**
 * An entry without a name yields `[]`, which `flatMap` drops, so no empty piece gets between the
 * separators.
 */
export const namesIn = (alarm: AlarmRecord, field: 'hierarchies' | 'locations'): string[] =>
  recordsIn(alarm, field).flatMap(({ name }) => name || [])

export const locationOf = (alarm: AlarmRecord, separator: string): string =>
  alarm.locationName || namesIn(alarm, 'locations').join(separator) || '-'

/** The service counts the seconds. */
export const momentOf = (seconds?: number | null): string =>
  shownTime(seconds && seconds * 1000, 'second')
