import dayjs from 'dayjs'

/** When work is to be done: days alone where it takes whole days; nothing where a time is missing. */
export function periodText(
  startTime: string | null | undefined,
  endTime: string | null | undefined,
  betweenDays = ' / ',
  betweenTimes = betweenDays,
): string {
  const [start, end] = [dayjs(startTime ?? null), dayjs(endTime ?? null)]
  if (!start.isValid() || !end.isValid()) return ''
  const times = `${start.format('HH:mm')}-${end.format('HH:mm')}`
  if (times === '00:00-00:00' || times === '00:00-23:59') {
    return start.format('MM-DD') + betweenDays + end.format('MM-DD')
  }
  const endFormat = start.isSame(end, 'day') ? 'HH:mm' : 'MM-DD HH:mm'
  return start.format('MM-DD HH:mm') + betweenTimes + end.format(endFormat)
}
