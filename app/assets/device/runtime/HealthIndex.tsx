/*
 * Draws a health index as a circle with its figure inside and, where there are earlier records, a
 * curve of them below. healthOf turns the raw index into share, text and verdict; the verdict
 * colours both the circle and the figure. BreakerOverview uses it for the whole breaker and
 * BreakerPartPage for one part.
 */
import { StyleSheet, View } from 'react-native'
import type { PartHealth, TrendPoint } from '@/app/assets/data/slices/deviceBreakerHealth'
import { Chart } from '@/app/ui/charts/Chart'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { healthOf } from './breakerTexts'
import { ProgressCircle } from './ProgressCircle'

type Props = { readonly title: string; readonly health: PartHealth }

/** The health of a breaker or a part of it: now, and at its last operations. */
export function HealthIndex({ title, health: { healthIndex, trend } }: Props) {
  const { share, text, isPoor } = healthOf(healthIndex)
  const color = isPoor ? appTheme.vhErrorNormal : appTheme.vhSuccessNormal
  // The figure ignores the system's font size, as a larger one might not fit inside the circle. An
  // empty trend leaves out the chart with its captions.
  return (
    <View style={styles.column}>
      <ProgressCircle
        progress={share}
        size={90}
        thickness={10}
        color={color}
        unfilledColor={appTheme.vhBorderSplit}
        direction="counter-clockwise"
      >
        <PlainText allowFontScaling={false} style={[textRoles.figure, { color }]}>
          {text}
        </PlainText>
      </ProgressCircle>
      <PlainText style={styles.title}>{title}</PlainText>
      {trend.length > 0 && <HealthTrend trend={trend} />}
    </View>
  )
}

/**
 * The domain goes one step beyond the ticks on both sides, so the dots of records 1 and 10 stay
 * clear of the edges.
 */
const RECORDS = {
  kind: 'numbers',
  domain: [0, 11],
  ticks: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
} as const
/**
 * Ends at 110, so that a dot at 100 has some room above it.
 */
const INDEX = { domain: [0, 110], ticks: [0, 20, 40, 60, 80, 100] } as const
/** What cannot be an index stands above the plot. */
const OUTSIDE = 150

/**
 * Up to 100 a value keeps its height; 87.6 stands at 87.6 and is labelled 88. A value of 120 is
 * moved to 150, beyond the domain's end at 110.
 */
const heightOf = ({ value }: TrendPoint) => (value > 100 ? OUTSIDE : value)

const HealthTrend = ({ trend }: { readonly trend: readonly TrendPoint[] }) => (
  <View style={styles.trend}>
    <PlainText style={styles.caption}>健康指数</PlainText>
    <Chart
      height={190}
      hasLegend={false}
      x={RECORDS}
      left={INDEX}
      series={[
        {
          name: '健康指数',
          color: '#3fa1ff',
          isSmooth: true,
          hasDots: true,
          points: trend.map(point => ({
            x: point.at,
            y: heightOf(point),
            label: String(Math.round(heightOf(point))),
          })),
        },
      ]}
    />
    <PlainText style={[styles.caption, styles.below]}>最近记录次数(次)</PlainText>
  </View>
)

/**
 * The column centres its children, so the trend has to stretch itself to get the full width for
 * its chart.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    column: { alignItems: 'center', paddingVertical: 16 },
    title: { ...textRoles.body, marginTop: 8, color: appTheme.vhTextPrimary },
    trend: { alignSelf: 'stretch', marginTop: 12 },
    caption: { ...textRoles.note, color: appTheme.vhTextSecondary },
    below: { textAlign: 'right' },
  }),
)
