import dayjs, { type Dayjs } from 'dayjs'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)

/** Epoch milliseconds, or a date text; a text without a zone is in UTC. */
export type TimeValue = number | string

export const readTime = (value: TimeValue): Dayjs => dayjs.utc(value).local()

/** A time as the service wants it: in UTC, without a zone mark. */
export const DatetimeToJson = (time: TimeValue): string =>
  dayjs.utc(time).format('YYYY-MM-DDTHH:mm:ss')

/** The Monday on or before a day. */
export const mondayOf = (day: Dayjs): Dayjs => day.subtract((day.day() + 6) % 7, 'day')
