import { min, pairs } from 'd3-array'
import { scaleLinear, scaleTime } from 'd3-scale'
import dayjs from 'dayjs'
import { uniqueTickFormat } from '@/app/core/common/chartRange'
import { categories, numbers } from './places'
import type { Series, X } from './series'
import { LABEL_GAP, textWidth } from './textWidth'
import { spanFormat } from './timeTexts'

export type XAxis = {
  /** Left out, every x is a category; they stand side by side in the order in which they come. */
  readonly kind?: 'numbers' | 'times'
  /** For numbers and times: both ends, where the points alone do not set them. */
  readonly domain?: readonly [number, number]
  readonly ticks?: readonly X[]
  readonly format?: (x: X) => string
  /** What the user reads of the place they point at, where the axis says less. */
  readonly inFull?: (x: X) => string
}

/** A place in the drawing, with its label. */
export type Tick = { readonly at: number; readonly text: string }

const TICKS = 5
const DAY = 86_400_000

/** At an axis, short: what is under the finger says its time in full. */
function tickText(x: X, [start, end]: readonly [number, number]): string {
  const days = (end - start) / DAY
  return dayjs(x).format(
    days <= 2 ? 'HH:mm' : days <= 300 ? 'MM-DD' : days <= 1500 ? 'YYYY-MM' : 'YYYY',
  )
}

const numberTicks = (kind: 'numbers' | 'times', domain: readonly [number, number]) =>
  kind === 'numbers'
    ? scaleLinear(domain, domain).ticks(TICKS)
    : scaleTime(domain, domain).ticks(TICKS).map(Number)

function everyFew(all: readonly X[]): readonly X[] {
  const step = Math.ceil(all.length / TICKS)
  return all.filter((_, index) => index % step === 0)
}

/** Leaves out labels that would touch each other. */
function withRoom(ticks: readonly Tick[]): readonly Tick[] {
  const widest = Math.max(...ticks.map(({ text }) => textWidth(text)))
  const room = min(pairs(ticks, (one, next) => next.at - one.at)) ?? Infinity
  const step = Math.max(1, Math.ceil((widest + LABEL_GAP) / room))
  return ticks.filter((_, index) => index % step === 0)
}

/** Places every x of the series between both ends of the plot. */
export function placeX(
  series: readonly Series[],
  { kind, ...axis }: XAxis = {},
  [left, right]: readonly [number, number],
) {
  const places = kind ? numbers(series) : categories(series)
  const domain = axis.domain ?? places.ends
  const hasBars = series.some(one => one.kind === 'bar')
  // The first and the last bar stand in the middle of their room.
  const margin = hasBars && !axis.domain ? (right - left) / places.all().length / 2 : 0
  const scale = scaleLinear(domain, [left + margin, right - margin])
  const at = (x: X): number => scale(places.of(x))

  const isTimes = kind === 'times' && !axis.format
  const atAxis = isTimes ? (x: X) => tickText(x, domain) : (axis.format ?? String)
  let { inFull } = axis
  const format = (x: X) => {
    inFull ??= isTimes ? spanFormat(places.all().map(Number)) : atAxis
    return inFull(x)
  }
  const chosen = axis.ticks ?? (kind ? numberTicks(kind, domain) : everyFew(places.all()))
  const ticks = chosen.map((x, index): Tick => ({
    at: at(x),
    text: uniqueTickFormat(x, index, chosen, atAxis),
  }))
  const room = hasBars && min(pairs(places.all(), (one, next) => at(next) - at(one)))
  return {
    at,
    /** Each x once, from left to right. */
    all: places.all,
    /** What the user reads of the place they point at. */
    format,
    /** Between two neighbours; only bars need to know. */
    room: room || right - left,
    ticks: withRoom(ticks),
  }
}
