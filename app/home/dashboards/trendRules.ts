import dayjs from 'dayjs'
import { listIn } from '@/app/core/common/actions'
import { TimeFormatYMDHMS } from '@/app/core/common/commonUtils'
import { spanFormat } from '@/app/ui/charts/timeTexts'
import type { Series, X } from '@/app/ui/charts/series'
import { roundedValue, unitOf, type Analysis } from './analysis'
import type { WidgetKind } from './dashboardRules'

/** The first unit belongs to the left axis, the second to the right one. */
export function unitsOf({ cardInfo }: Analysis): readonly string[] {
  const units = listIn(cardInfo, 'referObjects').map(unitOf).filter(Boolean)
  return [...new Set(units)].slice(0, 2)
}

/** Smaller numbers are no times. */
const FIRST_TIME = Date.UTC(2000)

const timesOf = (analysis: Analysis) =>
  listIn(analysis, 'xAxis').map(time =>
    typeof time === 'number' && time > FIRST_TIME ? dayjs(time).format(TimeFormatYMDHMS) : time,
  )

/** A value without a time stands at its number. */
export function trendSeries(analysis: Analysis, kind: WidgetKind): Series[] {
  const xAxis = timesOf(analysis)
  const [, rightUnit] = unitsOf(analysis)
  return listIn(analysis, 'series').flatMap((series, index): Series[] => {
    if (!series) return []
    const object = analysis.cardInfo?.referObjects?.[index]
    const isRight = rightUnit !== undefined && unitOf(object) === rightUnit
    return [
      {
        name: series.name ?? '',
        kind: kind === 'column' ? 'bar' : kind === 'area' ? 'area' : 'line',
        axis: isRight ? 'right' : 'left',
        points: listIn(series, 'data').map((value, place) => ({
          x: xAxis[place] || place,
          y: roundedValue(value),
        })),
      },
    ]
  })
}

/** How the times of an answer are written: by the time between two values. */
export function timeFormat(analysis: Analysis): (x: X) => string {
  const times = timesOf(analysis).flatMap(time =>
    typeof time === 'string' ? dayjs(time).valueOf() || [] : [],
  )
  const format = spanFormat(times)
  return x => (typeof x === 'string' && dayjs(x).isValid() ? format(x) : String(x))
}
