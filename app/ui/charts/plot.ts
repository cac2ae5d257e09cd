import { extent } from 'd3-array'
import { barPath, columnOf } from './barPath'
import { barsOf } from './bars'
import { linePaths } from './linePaths'
import { colorOf, type Series } from './series'
import { LABEL_GAP, textWidth } from './textWidth'
import { placeY, type ValueAxis } from './valueAxis'
import { placeX, type Tick, type XAxis } from './xAxis'

export type ChartContent = {
  /** In the order in which they are drawn. */
  readonly series: readonly Series[]
  readonly x?: XAxis
  readonly left?: ValueAxis
  readonly right?: ValueAxis
  /** Bars stand on each other, and not side by side. */
  readonly isStacked?: boolean
  /** Where there is room for it. */
  readonly barWidth?: number
}

/** What the last label across needs beyond its point. */
const RIGHT_MARGIN = 14
/** For the units, and for what the cursor says. */
const HEAD = 28
const FOOT = 24

const isBar = ({ kind }: Series) => kind === 'bar'
const isRight = ({ axis }: Series) => axis === 'right'

const labelRoom = (ticks: readonly Tick[]) =>
  Math.max(0, ...ticks.map(({ text }) => textWidth(text))) + LABEL_GAP

/** Everything that a chart draws, at its place in a drawing of this size. */
export function layOut(content: ChartContent, width: number, height: number) {
  const { series, isStacked = false, barWidth } = content
  const [top, bottom] = [HEAD, height - FOOT]

  const bars = barsOf(series.filter(isBar), isStacked)
  const reachOf = (one: Series) =>
    isBar(one) ? extent(bars.get(one)!, ({ to }) => to) : extent(one.points, ({ y }) => y)
  const left = { axis: content.left, reach: series.filter(one => !isRight(one)).flatMap(reachOf) }
  const right = { axis: content.right, reach: series.filter(isRight).flatMap(reachOf) }
  const y = placeY(left, right.reach.length > 0 ? right : undefined, [bottom, top])

  const box = {
    top,
    bottom,
    left: labelRoom(y.left.ticks),
    right: width - (y.right ? labelRoom(y.right.ticks) : RIGHT_MARGIN),
  }
  const x = placeX(series, content.x, [box.left, box.right])
  const beside = isStacked ? [] : [...bars.keys()]
  const shapes = series.map((one, index) => {
    const axis = (isRight(one) && y.right) || y.left
    const place = { x: x.at, y: axis.at, base: axis.base, width: box.right - box.left }
    const column = columnOf(beside.indexOf(one), beside.length, x.room, barWidth)
    const own = bars.get(one)
    return {
      kind: one.kind,
      color: colorOf(one, index),
      unit: content[isRight(one) ? 'right' : 'left']?.unit,
      /** How far beside its place a bar stands. */
      shift: own ? column.shift : 0,
      heightOf: axis.at,
      ...(own ? { fill: barPath(own, column, place) } : linePaths(one, place)),
    }
  })
  return { box, shapes, x, y }
}

export type Plot = ReturnType<typeof layOut>
