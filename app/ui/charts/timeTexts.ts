import { extent, min, pairs } from 'd3-array'
import dayjs from 'dayjs'
import type { X } from './series'

const HOUR = 3_600_000
const DAY = 24 * HOUR

/** What tells two neighbours apart, and the whole from its like; times in epoch milliseconds. */
export function spanFormat(times: readonly number[]): (x: X) => string {
  const sorted = [...times].sort((a, b) => a - b)
  const step = min(pairs(sorted, (one, next) => next - one).filter(Boolean)) ?? 0
  const [start = 0, end = 0] = extent(sorted)
  const isOneDay = dayjs(start).isSame(end, 'day')
  const pattern =
    step >= 360 * DAY
      ? 'YYYY'
      : step >= 28 * DAY
        ? 'YYYY-MM'
        : step >= 23 * HOUR
          ? 'MM-DD'
          : isOneDay
            ? 'HH:mm'
            : 'MM-DD HH:mm'
  return x => dayjs(x).format(pattern)
}
