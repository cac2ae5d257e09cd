/*
 * Turns the measured series of a sensor into lines on a common temperature axis. Series and
 * parameters are paired by position, and the parameter gives the line its name and unit. The hours
 * on the time axis come from the first series alone, and the day of the first labelled hour is
 * written below the chart.
 */
import dayjs from 'dayjs'
import { useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { recordsIn } from '@/app/core/common/actions'
import type { Sensor, TrendSeries } from '@/app/assets/data/slices/circuitOverviewRecord'
import { Chart } from '@/app/ui/charts/Chart'
import type { ChartContent } from '@/app/ui/charts/plot'
import { appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { timeLabels } from './timeLabels'
import { trendScale } from './trendScale'

type Props = {
  readonly sensor: Sensor
  /** One for each parameter of the sensor, in their order. */
  readonly data: readonly TrendSeries[]
}

/**
 * Taken in turn by position; an eleventh series begins again with the first colour.
 */
const COLORS = [
  '#4ecc74',
  '#3ba1ff',
  '#37cccc',
  '#fbd438',
  '#f3647c',
  '#6dc8ec',
  '#9270ca',
  '#ff9d4d',
  '#269a99',
  '#ff99c3',
]
/**
 * Added to the name of a series that holds the lowest or highest values; any other formula adds
 * nothing.
 */
const EDGES: Readonly<Record<string, string>> = { Min: '(最小值)', Max: '(最大值)' }

export const TREND_HEIGHT = 260

function contentOf(sensor: Sensor, data: readonly TrendSeries[]): ChartContent {
  const parameters = recordsIn(sensor, 'MonitorParameters')
  const points = data.map(series => recordsIn(series, 'ParameterData'))
  // All series go into one scale, so that their lines can be compared on the same axis.
  const { top, ticks } = trendScale(points.flat().map(({ Value }) => Value))
  // With no series at all this is empty, and so are the ticks.
  const times = points[0]?.map(({ Time }) => Time) ?? []
  // Keyed by the time itself, in Unix seconds, so that the axis can use the keys as its ticks and
  // find each text again by its tick.
  const labels = new Map(
    timeLabels(times, dayjs().unix()).map(({ index, text }) => [times[index]!, text]),
  )
  return {
    series: points.map((each, index) => {
      // A series without a parameter at its position is still drawn, with an empty name and no
      // unit. A missing value becomes null and is not taken for zero.
      const { Name, Unit, EdgeFormula } = parameters[index] ?? {}
      return {
        name: `${Name ?? ''}${EDGES[EdgeFormula ?? ''] ?? ''}`,
        unit: Unit ?? undefined,
        color: COLORS[index % COLORS.length],
        isSmooth: true,
        hasDots: true,
        points: each.map(({ Time, Value }) => ({ x: Time, y: Value ?? null })),
      }
    }),
    left: { domain: [0, top], ticks, format: value => `${value}℃` },
    x: {
      ticks: [...labels.keys()],
      // The axis may hand the time back as another type, hence `Number`, without which the lookup
      // would miss.
      format: time => labels.get(Number(time)) ?? '',
      inFull: time => dayjs.unix(Number(time)).format('MM月DD日 HH:mm'),
    },
  }
}

/** What a sensor has measured since yesterday. */
export function SensorTrendChart({ sensor, data }: Props) {
  // The labels depend on the present time too, but are made anew only when the sensor or its data
  // change.
  const content = useMemo(() => contentOf(sensor, data), [sensor, data])
  // The first tick, which need not be the first measurement. It is undefined without ticks, and
  // the line with the day is then left out.
  const [firstHour] = content.x?.ticks ?? []
  return (
    <>
      <Chart testID="circuit.trend" height={TREND_HEIGHT} hasLegend {...content} />
      {/* The day of the first hour. At the axis it would take the room of the other hours. */}
      {firstHour !== undefined && (
        <PlainText style={[styles.day, { color: appTheme.vhTextSecondary }]}>
          {dayjs.unix(Number(firstHour)).format('MM月DD日')}
        </PlainText>
      )}
    </>
  )
}

const styles = StyleSheet.create({ day: { ...textRoles.note, marginLeft: 24 } })
