import type { AlarmFilterValues } from '@/app/alarms/alarmRecords'

export const isFiltered = ({ startTime, endTime, type, level }: AlarmFilterValues): boolean =>
  Boolean((startTime && endTime) || type?.length || level?.length)

/** Why a time range can't be asked for, as the key of a text. */
export function objectionTo(
  start: Date | undefined,
  end: Date | undefined,
): 'lang_alarm_time_picker_invalid_lip' | 'app_choose_both_times' | undefined {
  if (start && end) return start > end ? 'lang_alarm_time_picker_invalid_lip' : undefined
  return start || end ? 'app_choose_both_times' : undefined
}
