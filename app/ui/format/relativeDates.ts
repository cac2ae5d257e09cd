import dayjs, { type Dayjs } from 'dayjs'
import { mondayOf, readTime, type TimeValue } from './chartTimes'

/** In place of a relative name: the user has set the dates by hand. */
const BY_HAND = 'Customerize'

type DateSetting = {
  readonly relativeDate?: string | null
  readonly StartTime?: TimeValue | null
  readonly EndTime?: TimeValue | null
}

type Dates<Time> = {
  readonly startDate?: Time
  readonly endDate?: Time
  readonly relativeDate?: string
}

/** From midnight to midnight, the end excluded. A name that nobody knows means today. */
function rangeOf(name: string, now: number): readonly [start: Dayjs, end: Dayjs] {
  const today = dayjs(now).startOf('day')
  const day = (days: number) => today.add(days, 'day')
  const monday = (weeks: number) => mondayOf(today).add(weeks * 7, 'day')
  const month = (months: number) => today.startOf('month').add(months, 'month')
  const year = (years: number) => today.startOf('year').add(years, 'year')

  switch (name.toLowerCase()) {
    case 'yesterday':
      return [day(-1), day(0)]
    case 'last7day':
      return [day(-6), day(1)]
    case 'last30day':
      return [day(-29), day(1)]
    case 'last31day':
      return [day(-30), day(1)]
    case 'thisweek':
      return [monday(0), monday(1)]
    case 'lastweek':
      return [monday(-1), monday(0)]
    case 'thismonth':
      return [month(0), month(1)]
    case 'lastmonth':
      return [month(-1), month(0)]
    case 'last12month':
      return [month(-11), month(1)]
    case 'thisyear':
      return [year(0), year(1)]
    case 'lastyear':
      return [year(-1), year(0)]
    case 'last5year':
      return [year(-5), year(0)]
    default:
      return [day(0), day(1)]
  }
}

/** The dates of a card; its end is the midnight after the last day. */
export function initCardDate(
  { relativeDate, StartTime, EndTime }: DateSetting,
  now = Date.now(),
): Dates<TimeValue | null> {
  if (!relativeDate) return { startDate: StartTime, endDate: EndTime }
  if (relativeDate === BY_HAND) return { relativeDate }
  const [start, end] = rangeOf(relativeDate, now)
  return { startDate: start.valueOf(), endDate: end.valueOf(), relativeDate }
}

/** The dates of a panel; its end is the last day itself. */
export function initPanelDate(
  { relativeDate, StartTime, EndTime }: DateSetting,
  now = Date.now(),
): Dates<number> {
  if (relativeDate === BY_HAND) return { relativeDate }
  const [start, end] = relativeDate
    ? rangeOf(relativeDate, now)
    : [readTime(StartTime ?? now), readTime(EndTime ?? now)]
  return {
    startDate: start.startOf('day').valueOf(),
    // An end at midnight belongs to the day before.
    endDate: end.subtract(1, 'hour').startOf('day').valueOf(),
    relativeDate: relativeDate || BY_HAND,
  }
}
