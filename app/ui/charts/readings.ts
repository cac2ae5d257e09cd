import { formatNumberThousands } from '@/app/core/common/miscUtils'
import type { Plot } from './plot'
import { hasValue, type Series, type X } from './series'

/** What a series says where the user points. */
export type Reading = {
  readonly color: string
  /** Empty where it has no point. */
  readonly text: string
  readonly unit?: string
  /** Where its point lies in the drawing; a bar needs no mark. */
  readonly height?: number
}

export const readingsAt = (x: X, series: readonly Series[], { shapes }: Plot): Reading[] =>
  series.map(({ kind, points, gapText, unit: ownUnit = '' }, index) => {
    const { color, unit, heightOf } = shapes[index]!
    const point = points.find(one => one.x === x)
    if (gapText && point && !hasValue(point)) return { color, text: gapText }
    const isMarked = hasValue(point) && kind !== 'bar'
    const text = point ? formatNumberThousands(point.y) : ''
    return {
      color,
      unit,
      text: hasValue(point) ? text + ownUnit : text,
      height: isMarked ? heightOf(point.y) : undefined,
    }
  })
