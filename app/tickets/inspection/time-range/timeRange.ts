import dayjs from 'dayjs'
import { sayDate } from '@/app/ui/form/dates'

export type TimeRange = { readonly start: Date; readonly end: Date }

const timeOf = (date: Date) => dayjs(date).format('HH:mm')

/** Whole days stand from midnight to midnight, or to the last minute of a day. */
export const isInDays = ({ start, end }: TimeRange): boolean =>
  timeOf(start) === '00:00' && ['00:00', '23:59'].includes(timeOf(end))

/** Undefined where the order would be over before it begins. Whole days are compared as days. */
export function changeRange(
  range: TimeRange,
  change: Partial<TimeRange>,
  mode: 'date' | 'datetime',
): TimeRange | undefined {
  const next = { ...range, ...change }
  return sayDate(next.start, mode) > sayDate(next.end, mode) ? undefined : next
}
