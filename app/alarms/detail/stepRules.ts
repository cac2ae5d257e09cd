import { BY_USER, STATUS, type AlarmInfo, type AlarmRecord } from '@/app/alarms/alarmRecords'
import { localStr } from '@/app/core/texts/localization'

/** Its time is in seconds since 1970. */
export type AlarmStep = { readonly title: string; readonly time?: number | null }

export const titled = (who: string | null | undefined, what: string) =>
  [who, what].filter(Boolean).join('  ')

function resolution({ resetType, resetTime, updateUser }: AlarmInfo, isLast: boolean): AlarmStep {
  const title =
    resetType === BY_USER
      ? titled(
          updateUser,
          localStr(isLast ? 'lang_alarm_relieve_info' : 'lang_alarm_relieve_info3'),
        )
      : localStr('lang_alarm_relieve_info2')
  return { title, time: resetTime }
}

/** What has happened to an alarm, the first first. */
export function stepsOf(alarm: AlarmRecord, info?: AlarmInfo): readonly AlarmStep[] {
  const raised = { title: localStr('lang_alarm_info_step'), time: alarm.alarmTime }
  const end = alarm.businessStatus === STATUS.resolved ? info : undefined
  if (!alarm.ticketId) return end ? [raised, resolution(end, true)] : [raised]
  const ticket = {
    title: titled(alarm.createUserName, localStr('lang_alarm_action_create_ticket')),
    time: alarm.createTime,
  }
  if (!end) return [raised, ticket]
  const isBeforeTicket = (end.resetTime ?? 0) < (alarm.createTime ?? 0)
  return isBeforeTicket
    ? [raised, resolution(end, false), ticket]
    : [raised, ticket, resolution(end, true)]
}
