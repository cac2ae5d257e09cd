import dayjs from 'dayjs'
import { seededRandom } from '../random'
import type { Point } from './points'

const HOUR = 3600
/** A new reading comes every five seconds. */
const RHYTHM = 5
const METERS_SINCE = Date.UTC(2024, 0) / 1000

const round = (value: number) => Math.round(value * 100) / 100
const isEnergy = ({ unit }: Point) => unit === 'kWh'

/** It follows the day, with its peak at three in the afternoon, and is never quite still. */
function levelAt({ tagId, usual, swing }: Point, seconds: number): number {
  const time = dayjs.unix(seconds)
  const hour = time.hour() + time.minute() / 60
  const course = Math.sin(((hour - 9) / 24) * 2 * Math.PI)
  const noise = seededRandom(tagId + Math.floor(seconds / RHYTHM)).next() - 0.5
  return usual + swing * (0.8 * course + 0.4 * noise)
}

/** What the device shows now; a meter counts on. */
export function readingAt(point: Point, seconds: number): number {
  if (!isEnergy(point)) return round(levelAt(point, seconds))
  return round(((seconds - METERS_SINCE) / HOUR) * point.usual)
}

/** How far apart the values of a history are, by the code of its step. */
const STEPS = {
  0: [15, 'minute'],
  1: [1, 'hour'],
  2: [1, 'day'],
  5: [1, 'day'],
  3: [1, 'month'],
} as const
export type Step = keyof typeof STEPS

const MOST_VALUES = 1000

/** Both ends count; what lies ahead has no value yet. Of energy it is what flowed until the next. */
export function historyOf(point: Point, from: number, to: number, step: Step) {
  const [count, unit] = STEPS[step]
  const now = Date.now() / 1000
  const values: { time: number; value: number | null }[] = []
  for (let start = dayjs.unix(from); start.unix() <= to && values.length < MOST_VALUES;) {
    const next = start.add(count, unit)
    const hours = next.diff(start, 'hour', true)
    // At nine in the morning the course of the day stands at its mean.
    const level = levelAt(point, (hours > 1 ? start.add(9, 'hour') : start).unix())
    const isKnown = start.unix() <= now && !point.trouble
    const value = isKnown ? round(isEnergy(point) ? level * hours : level) : null
    values.push({ time: start.unix(), value })
    start = next
  }
  return values
}
