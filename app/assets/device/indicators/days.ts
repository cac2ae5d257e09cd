import dayjs from 'dayjs'

/** Both days count; written as "2026-03-05". */
export type DayRange = { readonly StartTime: string; readonly EndTime: string }

export const dayText = (time: dayjs.ConfigType): string => dayjs(time).format('YYYY-MM-DD')

/** Up to today. */
export const lastMonth = (): DayRange => ({
  StartTime: dayText(dayjs().subtract(1, 'month').add(1, 'day')),
  EndTime: dayText(dayjs()),
})

/** Why no indicator can be calculated for these days. */
export function rangeFault({ StartTime, EndTime }: DayRange, now: number): string | undefined {
  // Written like this, days compare as texts.
  if (StartTime > EndTime) return '结束时间不能小于开始的时间'
  if (dayjs(StartTime).add(1, 'year').isBefore(EndTime)) return '时间选择范围不能超过一年'
  if (dayjs(EndTime).isAfter(now)) return '不能选择未来日期'
  return undefined
}
