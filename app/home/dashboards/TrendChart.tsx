/*
 * Turns an answer into the series, axis units and time format of a chart, and draws it with a
 * legend.
 */
import { useMemo } from 'react'
import { Chart } from '@/app/ui/charts/Chart'
import type { Analysis } from './analysis'
import type { WidgetKind } from './dashboardRules'
import { timeFormat, trendSeries, unitsOf } from './trendRules'

/** So few bars would look like walls. */
const FEW = 3
const SLIM = 10

type Props = { readonly analysis: Analysis; readonly kind: WidgetKind }

export function TrendChart({ analysis, kind }: Props) {
  // One series of four points is enough to leave the bar width to the chart; with three or fewer
  // in each it is 10.
  const content = useMemo(() => {
    const [left, right] = unitsOf(analysis)
    const series = trendSeries(analysis, kind)
    return {
      series,
      x: { format: timeFormat(analysis) },
      left: { unit: left },
      right: { unit: right },
      barWidth: series.every(({ points }) => points.length <= FEW) ? SLIM : undefined,
    }
  }, [analysis, kind])
  return <Chart {...content} hasLegend />
}
