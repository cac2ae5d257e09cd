import { area, curveLinear, curveMonotoneX, line } from 'd3-shape'
import { hasValue, type Point, type Series, type X } from './series'
import { thinOut } from './thinOut'

/** Where the points of a series stand in the drawing. */
export type Place = {
  readonly x: (x: X) => number
  readonly y: (value: number) => number
  /** The height at which areas and bars stand. */
  readonly base: number
  readonly width: number
}

/** A tenth of a point is all that a screen can show. */
export const short = (value: number): number => Math.round(value * 10) / 10

/** For a thick, round line. Some phones leave out a piece of no length at all. */
const dotsAt = (points: readonly Point[], { x, y }: Place): string =>
  points
    .filter(hasValue)
    .map(point => `M${short(x(point.x))} ${short(y(point.y))}h.01`)
    .join('')

/** With a gap on both sides, a point is no part of a line. */
const standsAlone = (_: Point, index: number, points: readonly Point[]) =>
  !hasValue(points[index - 1]) && !hasValue(points[index + 1])

type Paths = { readonly line?: string; readonly fill?: string; readonly dots?: string }

/** How a line, an area or dots are drawn. */
export function linePaths({ kind, isSmooth, hasDots, ...series }: Series, place: Place): Paths {
  const x = (point: Point) => place.x(point.x)
  const y = (point: Point) => place.y(point.y!)
  // Every dot counts, also between the highest and the lowest.
  if (kind === 'dots') return { dots: dotsAt(series.points, place) }

  const points = thinOut(series.points, place.width, { at: x, value: point => point.y })
  const curve = isSmooth ? curveMonotoneX : curveLinear
  const drawLine = line(x, y).defined(hasValue).curve(curve).digits(1)
  const drawArea = area(x, place.base, y).defined(hasValue).curve(curve).digits(1)
  return {
    line: drawLine(points) ?? undefined,
    fill: kind === 'area' ? (drawArea(points) ?? undefined) : undefined,
    dots: dotsAt(hasDots ? points : points.filter(standsAlone), place),
  }
}
