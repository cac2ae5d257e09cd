import { extent } from 'd3-array'
import dayjs from 'dayjs'
import type { ChartContent } from '@/app/ui/charts/plot'
import type { X } from '@/app/ui/charts/series'
import type { XAxis } from '@/app/ui/charts/xAxis'
import { fillZeroAfterPointWithRound } from '@/app/ui/format/unitFormatter'
import { appTheme } from '@/app/ui/theme/appTheme'
import type { HistoryPoint } from './askHistory'
import { after, isEnergy, type Period } from './period'
import { valueRange } from './valueRange'

const BAR_WIDTH = { day: 18, hours: 18, week: 50, month: 45, year: 34 } as const
const TIME_FORMAT = {
  day: 'HH:mm',
  hours: 'HH:mm',
  week: 'MM/DD',
  month: 'MM/DD',
  year: 'MM',
} as const

/** Bars stand side by side, and what a bar counts begins at its time. */
function barAxis(times: readonly number[], { step }: Period): XAxis {
  const isTick = (time: number) => step !== 'day' || dayjs(time).hour() % 3 === 0
  return { ticks: times.filter(isTick), format: time => dayjs(time).format(TIME_FORMAT[step]) }
}

/** Keeps what is written at the first value off the axis, in parts of the period. */
const MARGIN = 0.03

/** A line has the whole period before it, also where there are no values yet. */
function lineAxis(period: Period): XAxis {
  const { step, start } = period
  const [from, end] = [start.valueOf(), after(period).start.valueOf()]
  const margin = MARGIN * (end - from)
  const [count, minutes] = step === 'day' ? [9, 180] : [13, 15]
  return {
    kind: 'times',
    domain: [from - margin, end + margin],
    ticks: Array.from({ length: count }, (_, place) =>
      start.add(place * minutes, 'minute').valueOf(),
    ),
    format: (time: X) =>
      step === 'day' && time === end ? '24:00' : dayjs(time).format(TIME_FORMAT[step]),
  }
}

const labelOf = (value: number): string =>
  fillZeroAfterPointWithRound(value, Math.abs(value) < 10 ? 2 : 1)

/** Energy as bars; values as a line, with the one furthest from 0 written at its point. */
export function chartContent(
  values: readonly HistoryPoint[],
  period: Period,
  { name, unit }: { readonly name: string; readonly unit: string },
): ChartContent {
  const hasBars = isEnergy(unit)
  const [lowest = 0, highest = 0] = extent(values, ({ value }) => value ?? undefined)
  const furthest = Math.abs(highest) >= Math.abs(lowest) ? highest : lowest
  const first = values.findIndex(({ value }) => value === furthest)
  const isLabelled = (place: number) => !hasBars && (period.step === 'hours' || place === first)

  const points = values.map(({ time, value }, place) => ({
    x: time * 1000,
    y: value,
    label: value !== null && isLabelled(place) ? labelOf(value) : undefined,
  }))
  const times = points.map(({ x }) => x)
  const kind = hasBars ? 'bar' : 'line'
  return {
    series: [
      { name, kind, points, hasDots: true, gapText: '无数据', color: appTheme.vhBrandNomarl },
    ],
    x: hasBars ? barAxis(times, period) : lineAxis(period),
    left: { unit, domain: valueRange(lowest, highest, hasBars) },
    barWidth: BAR_WIDTH[period.step],
  }
}
