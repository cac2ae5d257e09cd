import dayjs from 'dayjs'

export type DateMode = 'date' | 'time' | 'datetime'

const PATTERNS = { date: 'YYYY-MM-DD', time: 'HH:mm', datetime: 'YYYY-MM-DD HH:mm' }

export const sayDate = (date: Date, mode: DateMode): string => dayjs(date).format(PATTERNS[mode])

/** Pickers limit the days, but not always the hours of the first and the last one. */
export function within(date: Date, minimum?: Date, maximum?: Date): Date {
  if (minimum && date < minimum) return minimum
  return maximum && date > maximum ? maximum : date
}
