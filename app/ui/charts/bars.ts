import { hasValue, type Series, type X } from './series'

/** One bar in the units of its axis. */
export type Bar = {
  readonly x: X
  readonly from: number
  readonly to: number
  /** The outer end of a stack, or of a bar that stands alone. */
  readonly isEnd: boolean
}

const standing = ({ points }: Series): Bar[] =>
  points.filter(hasValue).map(({ x, y }) => ({ x, from: 0, to: y, isEnd: true }))

/** Each series stands on those before it; what is below 0 hangs down from 0. */
function stacked(series: readonly Series[]): Bar[][] {
  const ends = new Map<string, Bar>()
  const lists = series.map(({ points }) =>
    points.filter(hasValue).map(({ x, y }) => {
      const side = `${y < 0 ? 'below' : 'above'} ${x}`
      const from = ends.get(side)?.to ?? 0
      const bar = { x, from, to: from + y, isEnd: false }
      ends.set(side, bar)
      return bar
    }),
  )
  const outer = new Set(ends.values())
  return lists.map(bars => bars.map(bar => (outer.has(bar) ? { ...bar, isEnd: true } : bar)))
}

export function barsOf(series: readonly Series[], isStacked: boolean) {
  const lists = isStacked ? stacked(series) : series.map(standing)
  return new Map(series.map((one, index) => [one, lists[index]!]))
}
