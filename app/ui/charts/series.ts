import { basics_color } from '@/app/ui/format/chartTables'

/** A category, a number, or a time in epoch milliseconds. */
export type X = number | string

export type Point = {
  readonly x: X
  /** Null where there is no value: the drawing leaves a gap. */
  readonly y: number | null
  /** Stands above the point. */
  readonly label?: string
}

export type Series = {
  readonly name: string
  readonly points: readonly Point[]
  /** A line, if nothing else is said. */
  readonly kind?: 'line' | 'area' | 'bar' | 'dots'
  /** Left out, the series takes the palette's colour at its place. */
  readonly color?: string
  readonly axis?: 'left' | 'right'
  /** Stands behind its values where it is not that of the axis. */
  readonly unit?: string
  /** Said where a point has no value, in place of a dash with the unit. */
  readonly gapText?: string
  readonly isSmooth?: boolean
  /** Shows each point of a line. */
  readonly hasDots?: boolean
}

type ValuePoint = Point & { readonly y: number }

export const hasValue = (point: Point | undefined): point is ValuePoint =>
  point !== undefined && Number.isFinite(point.y)

/** The palette begins anew after its last colour. */
export const colorAt = (index: number): string => basics_color[index % basics_color.length]!

export const colorOf = ({ color }: Series, index: number): string => color ?? colorAt(index)
