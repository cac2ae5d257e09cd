import dayjs, { type Dayjs } from 'dayjs'
import { seededRandom } from '../random'

/** Days before today: a transformer tripped, and later the gateway of the meters was silent. */
const OUTAGE = 9
const SILENCE = [5, 4]

/** A day at the customers' sites, up to now. */
export type Day = {
  readonly start: Dayjs
  /** The same for a day whenever it is asked for. */
  readonly seed: number
  readonly isWeekend: boolean
  /** In ℃, as in a town with hot summers and mild winters. */
  readonly temperature: number
  /** How much of it has passed. */
  readonly passed: number
  /** How much of the usual work was done. */
  readonly work: number
  /** The meters were read, but no value arrived. */
  readonly isSilent: boolean
}

function dayAt(start: Dayjs, now: Dayjs): Day {
  const ago = now.startOf('day').diff(start, 'day')
  const seed = Math.floor(start.valueOf() / 86_400_000)
  const passed = ago === 0 ? (now.hour() + 1) / 24 : 1
  const season = Math.cos(((start.diff(start.startOf('year'), 'day') - 22) / 365) * 2 * Math.PI)
  return {
    start,
    seed,
    isWeekend: [0, 6].includes(start.day()),
    temperature: 17 - 12 * season + seededRandom(seed).between(-30, 30) / 10,
    passed,
    work: ago === OUTAGE ? 0.35 : passed,
    isSilent: SILENCE.includes(ago),
  }
}

/** All days that have begun, both ends included. */
export function daysFrom(from: Dayjs, to: Dayjs): Day[] {
  const now = dayjs()
  const start = from.startOf('day')
  const count = (to.isAfter(now) ? now : to).startOf('day').diff(start, 'day') + 1
  return Array.from({ length: Math.max(0, count) }, (_, index) =>
    dayAt(start.add(index, 'day'), now),
  )
}

/** Nothing was measured before. */
const FIRST_YEAR = 2022

export function daysOfYear(year: number): Day[] {
  const start = dayjs(new Date(year, 0, 1))
  return year < FIRST_YEAR ? [] : daysFrom(start, start.endOf('year'))
}
