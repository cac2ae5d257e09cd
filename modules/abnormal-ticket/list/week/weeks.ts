import dayjs from 'dayjs'

export const DAY = 'YYYY-MM-DD'
const YEARS = 10
const DAYS_OF_WEEK = 7

/** The strip's weeks, from Monday to Sunday: as far as anybody will swipe. */
export const WEEKS = Array.from({ length: 2 * YEARS * 52 + 1 }, (_, index) => index)
const MIDDLE = YEARS * 52

const mondayOf = (day: dayjs.Dayjs) => day.startOf('day').subtract((day.day() + 6) % 7, 'day')

/** Counts the strip's weeks from the one in which it was opened. */
export function createWeeks(today: string) {
  const origin = mondayOf(dayjs(today)).subtract(MIDDLE, 'week')
  return {
    /** The seven days of a week, "YYYY-MM-DD". */
    daysOf(week: number): readonly string[] {
      const monday = origin.add(week, 'week')
      return Array.from({ length: DAYS_OF_WEEK }, (_, day) => monday.add(day, 'day').format(DAY))
    },
    weekOf: (day: string): number => Math.round(mondayOf(dayjs(day)).diff(origin, 'week', true)),
  }
}
