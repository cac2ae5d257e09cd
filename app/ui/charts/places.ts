import { extent } from 'd3-array'
import type { Series, X } from './series'

/** Where each x of a chart stands, in the units of its axis. */
type Places = {
  readonly of: (x: X) => number
  readonly ends: readonly [number, number]
  /** Each x once, from left to right. */
  readonly all: () => readonly X[]
}

/** Side by side, in the order in which they first come. */
export function categories(series: readonly Series[]): Places {
  const all = [...new Set(series.flatMap(({ points }) => points.map(({ x }) => x)))]
  const order = new Map(all.map((x, index) => [x, index]))
  return { of: x => order.get(x) ?? NaN, ends: [0, Math.max(0, all.length - 1)], all: () => all }
}

/** Numbers and times stand at their own place. */
export function numbers(series: readonly Series[]): Places {
  const [start = 0, end = 0] = extent(
    series.flatMap(({ points }) => extent(points, ({ x }) => Number(x))) as number[],
  )
  let sorted: readonly number[] | undefined
  const sort = () => {
    const met = Float64Array.from(series.flatMap(({ points }) => points.map(({ x }) => Number(x))))
    return [...met.sort()].filter((x, index, all) => x !== all[index - 1])
  }
  return {
    of: Number,
    ends: [start, end],
    // A long series is put in order when somebody points at it, and not before.
    all: () => (sorted ??= sort()),
  }
}
