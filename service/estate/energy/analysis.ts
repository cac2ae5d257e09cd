import type { Dayjs } from 'dayjs'
import { daysFrom, type Day } from './days'
import { ALL_PURPOSES, energyOn, type Site } from './meters'

/** Which places, and when. */
export type Question = { readonly sites: readonly Site[]; readonly days: readonly Day[] }

const WORKING_HOUR = 0.062
const QUIET_HOUR = 0.0245

/** A single day is shown by the hour, as far as it has come. */
const moments = (days: readonly Day[]) =>
  days.length > 1 ? days.map(day => ({ day, at: day.start, share: 1 })) : hoursOf(days)

const hoursOf = (days: readonly Day[]) =>
  days.flatMap(day =>
    Array.from({ length: Math.round(24 * day.passed) }, (_, hour) => ({
      day,
      at: day.start.add(hour, 'hour'),
      share: (hour >= 8 && hour <= 18 ? WORKING_HOUR : QUIET_HOUR) / day.passed,
    })),
  )

type Lines = Readonly<Record<string, (days: readonly Day[], share: number) => number>>

/** Values over time; those that the meters did not send are missing. */
export function trend(days: readonly Day[], lines: Lines, isHourly = false) {
  const all = isHourly ? hoursOf(days) : moments(days)
  return {
    xAxis: all.map(({ at }) => at.format('YYYY-MM-DD HH:mm:ss')),
    series: Object.entries(lines).map(([name, valueOf]) => ({
      name,
      data: all.map(({ day, share }) => (day.isSilent ? null : valueOf([day], share))),
    })),
  }
}

export const energyLine =
  (sites: readonly Site[], purpose = ALL_PURPOSES): Lines[string] =>
  (days, share) =>
    energyOn(days, sites, purpose) * share

/** How much more than before was used, as a fraction; `back` leads to the start of that time. */
export function growth({ sites, days }: Question, back: (start: Dayjs) => Dayjs): number | null {
  const [first, last] = [days[0], days.at(-1)]
  if (!first || !last) return null
  const before = energyOn(daysFrom(back(first.start), back(last.start)), sites)
  return before > 0 ? energyOn(days, sites) / before - 1 : null
}
