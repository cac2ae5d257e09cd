import { daysOfYear } from './days'
import { ALL_PURPOSES, sitesOf, energyOn } from './meters'

/** What a customer used electricity for, month by month, as far as the year has come. */
export function monthsOf(customerId: number, year: number) {
  const [sites, days] = [sitesOf(customerId), daysOfYear(year)]
  return Array.from({ length: 12 }, (_, index) => index)
    .map(month => ({ month: month + 1, days: days.filter(({ start }) => start.month() === month) }))
    .filter(({ days }) => days.length > 0)
    .map(({ month, days }) => ({
      month,
      consumptions: ALL_PURPOSES.map(type => ({ type, value: energyOn(days, sites, [type]) })),
    }))
}
