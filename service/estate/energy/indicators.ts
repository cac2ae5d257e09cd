import { seededRandom } from '../random'
import { daysOfYear, type Day } from './days'
import { sitesOf, energyOn, type Site } from './meters'

const perDay = (days: readonly Day[], amount: (day: Day) => number) =>
  days.reduce((total, day) => total + amount(day), 0)

type Indicator = {
  readonly id: number
  readonly name: string
  /** 5 is also split by purpose, 6 is carbon. */
  readonly type: number
  /** The number of a unit. */
  readonly uom: number
  /** 2: more is better. */
  readonly evaluation: 1 | 2
  /** What a site comes to on these days, or null where it has nothing of the kind. */
  readonly reached: (site: Site, days: readonly Day[]) => number | null
}

export const INDICATORS: readonly Indicator[] = [
  {
    id: 11,
    name: '用电量',
    type: 5,
    uom: 12,
    evaluation: 1,
    reached: (site, days) => energyOn(days, [site]) / 1000,
  },
  {
    id: 12,
    name: '光伏发电量',
    type: 3,
    uom: 12,
    evaluation: 2,
    reached: ({ rooms }, days) =>
      rooms > 1 ? perDay(days, ({ temperature }) => (4 + temperature) * rooms * 0.03) : null,
  },
  {
    id: 13,
    name: '用水量',
    type: 2,
    uom: 21,
    evaluation: 1,
    reached: ({ rooms }, days) => perDay(days, ({ isWeekend }) => rooms * (isWeekend ? 9 : 23)),
  },
  {
    id: 16,
    name: '碳排放',
    type: 6,
    uom: 62,
    evaluation: 1,
    reached: (site, days) => energyOn(days, [site]) * 0.00057,
  },
]

export const indicatorOf = (id: number | string) =>
  INDICATORS.find(indicator => indicator.id === Number(id))

function totalOf({ reached }: Indicator, customerId: number, year: number): number | null {
  const days = daysOfYear(year)
  if (days.length === 0) return null
  return sitesOf(customerId).reduce((total, site) => total + (reached(site, days) ?? 0), 0)
}

/** The year so far, against a target that was set after the year before. */
export function yearOf(indicator: Indicator, customerId: number, year: number) {
  const { evaluation } = indicator
  const realValue = totalOf(indicator, customerId, year)
  const before = totalOf(indicator, customerId, year - 1)
  const targetValue = before && Math.round(before * (evaluation === 2 ? 1.02 : 0.99))
  // A year that is under way has not had the time for more.
  const passed = daysOfYear(year).length / daysOfYear(year - 1).length
  const isOver = Number(realValue) > Number(targetValue) * passed
  return {
    realValue,
    targetValue,
    evaluation,
    status: isOver === (evaluation === 2) ? 'GREEN' : 'RED',
  }
}

/** The share of the sites that keep to their own targets. */
export function complianceOf({ id }: Indicator, customerId: number, year: number): number | null {
  const count = sitesOf(customerId).length
  if (daysOfYear(year).length === 0 || count === 0) return null
  return seededRandom(customerId * 100 + id + year).between(Math.ceil(count / 2), count) / count
}

/** The sites with the largest values first, and those without one last. */
export function ranking(indicator: Indicator, customerId: number, year: number) {
  const days = daysOfYear(year)
  const rows = sitesOf(customerId).map(site => ({
    hierarchyName: site.name,
    value: days.length > 0 ? indicator.reached(site, days) : null,
    uom: indicator.uom,
  }))
  return rows
    .sort((one, other) => (other.value ?? -1) - (one.value ?? -1))
    .map((row, index) => ({ index: index + 1, ...row }))
}
