import dayjs from 'dayjs'
import type { Series, X } from '@/app/ui/charts/series'
import { roundedValue, unitOf, type Analysis } from './analysis'
import type { WidgetKind } from './dashboardRules'

/** The first unit belongs to the left axis, the second to the right one. */
export function unitsOf({ cardInfo }: Analysis): readonly string[] {
  const units = (cardInfo?.referObjects ?? []).map(unitOf).filter(Boolean)
  return [...new Set(units)].slice(0, 2)
}

/** A value without a time stands at its number. */
export function trendSeries(analysis: Analysis, kind: WidgetKind): Series[] {
  const { series = [], xAxis = [], cardInfo } = analysis
  const [, rightUnit] = unitsOf(analysis)
  return series.map(({ name = '', data = [] }, index) => {
    const isRight = rightUnit !== undefined && unitOf(cardInfo?.referObjects?.[index]) === rightUnit
    return {
      name,
      kind: kind === 'column' ? 'bar' : kind === 'area' ? 'area' : 'line',
      axis: isRight ? 'right' : 'left',
      points: data.map((value, place) => ({ x: xAxis[place] || place, y: roundedValue(value) })),
    }
  })
}

/** How the times of an answer are written: a single day by its hours. */
export function timeFormat({ xAxis = [] }: Analysis): (x: X) => string {
  const days = new Set(xAxis.map(time => time?.slice(0, 10)))
  const pattern = days.size > 1 ? 'MM-DD' : 'HH:mm'
  return x => (typeof x === 'string' ? dayjs(x).format(pattern) : String(x))
}
