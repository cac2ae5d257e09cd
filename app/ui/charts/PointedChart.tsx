/*
 * Turns a drag or an accessibility step into one pointed place on the x axis, and shows the
 * readings there. The place is the only state, while readings, title and spoken text are derived
 * from it on each render. The legend, the cursor and the slider's value text therefore agree.
 */
import { bisector } from 'd3-array'
import { useCallback, useState, type ReactNode } from 'react'
import { SidewaysDrag } from '@/platform/sidewaysDrag'
import { ChartCursor } from './ChartCursor'
import { ChartLegend } from './ChartLegend'
import type { Plot } from './plot'
import { readingsAt } from './readings'
import type { Series, X } from './series'

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }]

type Props = {
  readonly series: readonly Series[]
  readonly plot: Plot
  readonly width: number
  readonly height: number
  readonly hasLegend: boolean
  /** The drawing. It stays as it is while a finger moves over it. */
  readonly children: ReactNode
}

/** Follows the finger, and says what stands under it. That stays when the finger has gone. */
export function PointedChart({ series, plot, width, height, hasLegend, children }: Props) {
  const { all, at, format } = plot.x
  const [pointed, setPointed] = useState<X>()
  // New data may lack the place that was pointed at. It then counts as none, so no cursor is drawn
  // at a position the plot does not have.
  const x = pointed !== undefined && all().includes(pointed) ? pointed : undefined
  // Picks the nearest place, not the one before the finger: with places at 0, 100 and 200, a
  // finger at 160 picks 200. The search needs positions in ascending order.
  const follow = useCallback(
    (finger: number) => setPointed(all()[bisector(at).center(all(), finger)]),
    [all, at],
  )
  const step = (by: number) => {
    // With nothing pointed at, the index counts as -1, so an increment goes to the first place and
    // a decrement does nothing. Steps past either end find undefined and change nothing.
    const next = all()[(x === undefined ? -1 : all().indexOf(x)) + by]
    if (next !== undefined) setPointed(next)
  }

  const readings = x === undefined ? [] : readingsAt(x, series, plot)
  const title = x === undefined ? '' : format(x)
  // Readings with an empty text are left out, and the trim removes the space left where there is
  // no unit.
  const said = readings.flatMap(({ text, unit = '' }) => (text ? `${text} ${unit}`.trim() : []))
  return (
    <>
      {hasLegend && <ChartLegend series={series} readings={readings} />}
      <SidewaysDrag
        testID="chart.plot"
        accessible
        role="slider"
        aria-label={series.map(({ name }) => name).join(', ')}
        aria-valuetext={[title, ...said].join(', ')}
        accessibilityActions={ACTIONS}
        onAccessibilityAction={({ nativeEvent }) =>
          step(nativeEvent.actionName === 'increment' ? 1 : -1)
        }
        onDrag={follow}
        style={{ width, height }}
      >
        {children}
        {x !== undefined && (
          <ChartCursor
            box={plot.box}
            width={width}
            at={at(x)}
            readings={readings}
            text={hasLegend ? title : [title, ...said].join('  ')}
          />
        )}
      </SidewaysDrag>
    </>
  )
}
