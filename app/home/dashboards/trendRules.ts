import { listIn } from '@/app/core/common/actions'
import { spanFormat } from '@/app/ui/charts/timeTexts'
import type { Series, X } from '@/app/ui/charts/series'
import { roundedValue, unitOf, type Analysis } from './analysis'
import type { WidgetKind } from './dashboardRules'

/** The first unit belongs to the left axis, the second to the right one. */
export function unitsOf({ cardInfo }: Analysis): readonly string[] {
  const units = listIn(cardInfo, 'referObjects').map(unitOf).filter(Boolean)
  return [...new Set(units)].slice(0, 2)
}

/** A value without a time stands at its number. */
export function trendSeries(analysis: Analysis, kind: WidgetKind): Series[] {
  const xAxis = listIn(analysis, 'xAxis')
  const [, rightUnit] = unitsOf(analysis)
  return listIn(analysis, 'series').map((series, index) => {
    const object = analysis.cardInfo?.referObjects?.[index]
    const isRight = rightUnit !== undefined && unitOf(object) === rightUnit
    return {
      name: series.name ?? '',
      kind: kind === 'column' ? 'bar' : kind === 'area' ? 'area' : 'line',
      axis: isRight ? 'right' : 'left',
      points: listIn(series, 'data').map((value, place) => ({
        x: xAxis[place] || place,
        y: roundedValue(value),
      })),
    }
  })
}

/** How the times of an answer are written: by the time between two values. */
export function timeFormat(analysis: Analysis): (x: X) => string {
  const times = listIn(analysis, 'xAxis').flatMap(time => (time ? Date.parse(time) : []))
  const format = spanFormat(times)
  return x => (typeof x === 'string' ? format(x) : String(x))
}
