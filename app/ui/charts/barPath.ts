import type { Bar } from './bars'
import { short, type Place } from './linePaths'
import { thinOut } from './thinOut'

const ROUNDING = 3
const GAP = 2
const WIDEST = 24
/** How much of the room between two places their bars take. */
const SHARE = 0.72

/** How wide the bars of a series are, and how far beside their places they stand. */
type Column = { readonly width: number; readonly shift: number }

/** The column of a series among those that stand side by side; there may be none of these. */
export function columnOf(
  index: number,
  count: number,
  room: number,
  barWidth: number = WIDEST,
): Column {
  const step = Math.min(barWidth + GAP, (room * SHARE) / Math.max(1, count))
  // Thinner than a point, a bar would be a shadow.
  const width = Math.max(step - GAP, step * SHARE, 1)
  return { width, shift: count > 1 ? (index - (count - 1) / 2) * step : 0 }
}

function outline(left: number, width: number, from: number, to: number, isEnd: boolean): string {
  const radius = isEnd ? Math.min(ROUNDING, width / 2, Math.abs(to - from)) : 0
  const [start, end, outer, base] = [left, left + width, to, from].map(short)
  const [inStart, inEnd] = [left + radius, left + width - radius].map(short)
  const shoulder = short(to + Math.sign(from - to) * radius)
  return (
    `M${start} ${base}V${shoulder}Q${start} ${outer} ${inStart} ${outer}` +
    `H${inEnd}Q${end} ${outer} ${end} ${shoulder}V${base}Z`
  )
}

/** All bars of a series as one path; those at an outer end are rounded there. */
export function barPath(bars: readonly Bar[], { width, shift }: Column, place: Place): string {
  const at = (bar: Bar) => place.x(bar.x)
  const y = (value: number) => (value === 0 ? place.base : place.y(value))
  return thinOut(bars, place.width, { at, value: bar => bar.to })
    .map(bar => outline(at(bar) + shift - width / 2, width, y(bar.from), y(bar.to), bar.isEnd))
    .join('')
}
