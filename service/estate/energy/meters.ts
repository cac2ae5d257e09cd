import { CUSTOMERS } from '../customers'
import { seededRandom } from '../random'
import type { Day } from './days'

/** A place with meters of its own; one with more rooms uses more. */
export type Site = { readonly name: string; readonly rooms: number; readonly seed: number }

export const sitesOf = (customerId: number): readonly Site[] => {
  const sites = CUSTOMERS.find(({ id }) => id === customerId)?.sites ?? []
  return sites.map(([name, rooms], index) => ({ name, rooms, seed: customerId * 100 + index }))
}

/** What electricity is for, with the kWh of one room on a usual day. */
const PURPOSES = {
  空调: ({ temperature }: Day) =>
    90 * Math.max(0, temperature - 18) + 45 * Math.max(0, 10 - temperature),
  照明插座: ({ isWeekend }: Day) => (isWeekend ? 210 : 460),
  动力设备: ({ isWeekend }: Day) => (isWeekend ? 380 : 820),
  特殊用电: () => 190,
}
export type Purpose = keyof typeof PURPOSES
export const ALL_PURPOSES = Object.keys(PURPOSES) as Purpose[]

const GROWTH = 1.03

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0)

function energyOf({ rooms, seed }: Site, purpose: Purpose, day: Day): number {
  const own = seed * 7 + day.seed * 31 + ALL_PURPOSES.indexOf(purpose)
  const chance = 0.93 + 0.14 * seededRandom(own).next()
  return rooms * PURPOSES[purpose](day) * day.work * GROWTH ** (day.start.year() - 2024) * chance
}

/** The kWh of these sites on these days. */
export const energyOn = (
  days: readonly Day[],
  sites: readonly Site[],
  purposes: readonly Purpose[] = ALL_PURPOSES,
): number =>
  sum(days.flatMap(day => sites.flatMap(site => purposes.map(one => energyOf(site, one, day)))))
