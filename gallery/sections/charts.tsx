import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { HomeCard } from '@/app/home/HomeCard'
import { ShareChart } from '@/app/home/ShareChart'
import { Chart as PlainChart } from '@/app/ui/charts/Chart'
import { RingChart } from '@/app/ui/charts/RingChart'
import { SemiCircleGauge } from '@/app/ui/charts/SemiCircleGauge'
import type { Point, Series } from '@/app/ui/charts/series'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Entry, Section } from '../entry'
import { Page, Row, say } from '../samples'

/** As in the cards that hold them. */
const Chart = (props: ComponentProps<typeof PlainChart>) => (
  <View style={styles.card}>
    <PlainChart {...props} />
  </View>
)

const HOUR = 3_600_000
const MIDNIGHT = new Date(2025, 2, 14).getTime()

/** A wave with some noise, the same at every start. */
const load = (index: number, period = 24) =>
  Math.round(
    420 + 260 * Math.sin(((index - 8) / period) * 2 * Math.PI) + 90 * Math.sin(index * 7.3),
  )

const hours = (count: number, y: (index: number) => number | null): Point[] =>
  Array.from({ length: count }, (_, index) => ({ x: MIDNIGHT + index * HOUR, y: y(index) }))

const days = (count: number, y: (index: number) => number): Point[] =>
  Array.from({ length: count }, (_, index) => ({
    x: `03-${String(index + 1).padStart(2, '0')}`,
    y: Math.round(y(index)),
  }))

const LIGHTING = () => say('Lighting', '照明')
const COOLING = () => say('Air conditioning', '空调')
const SOCKETS = () => say('Sockets', '插座')

const bars = (): readonly Series[] => [
  { name: LIGHTING(), kind: 'bar', points: days(7, index => 120 + load(index, 7) / 9) },
  { name: COOLING(), kind: 'bar', points: days(7, index => 60 + load(index + 3, 7) / 3) },
  { name: SOCKETS(), kind: 'bar', points: days(7, index => 50 + load(index, 5) / 12) },
]

const KWH = { unit: 'kWh' }
const KW = { unit: 'kW' }
const TIMES = { kind: 'times' } as const
const NUMBERS = { kind: 'numbers' } as const
const DAY = hours(25, load)
/** A year in which the load jumps for an hour now and then. */
const YEAR = hours(10_000, index => {
  const season = 300 + 180 * Math.sin(index / 1400) + load(index) / 12
  return Math.round(index % 1711 === 900 ? season * 1.7 : season)
})

const entries: readonly Entry[] = [
  {
    name: 'Chart',
    about: 'Lines, areas, bars and dots. A finger on it reads the values.',
    states: () => ({
      'a line over time': <Chart series={[{ name: 'P', points: DAY }]} x={TIMES} left={KW} />,
      'areas, smooth': (
        <Chart
          x={TIMES}
          left={KW}
          series={[
            { name: COOLING(), kind: 'area', isSmooth: true, points: DAY },
            {
              name: LIGHTING(),
              kind: 'area',
              isSmooth: true,
              points: hours(25, i => Math.round(load(i) / 2.4)),
            },
          ]}
        />
      ),
      'bars side by side': <Chart series={bars()} left={KWH} />,
      'labelled bars, a limit for the axis': (
        <Chart
          left={{ unit: 'A', domain: [0, 320], ticks: [250], format: () => 'Ir' }}
          series={[
            {
              name: say('Highest demand', '最大需量'),
              kind: 'bar',
              points: [118, 236, 174].map((y, index) => ({
                x: `${'ABC'[index]}${say('', '相')}`,
                y,
                label: `${y} A`,
              })),
            },
          ]}
        />
      ),
      'bars on each other': <Chart series={bars()} left={KWH} isStacked />,
      'two axes': (
        <Chart
          left={KWH}
          right={{ unit: '℃' }}
          series={[
            {
              name: say('Consumption', '用电量'),
              kind: 'bar',
              points: days(14, i => load(i, 14) * 30),
            },
            {
              name: say('Temperature', '温度'),
              axis: 'right',
              color: '#ff9d4d',
              hasDots: true,
              points: days(14, i => Math.round(load(i + 1, 14) / 30)),
            },
          ]}
        />
      ),
      'dots over numbers': (
        <Chart
          x={NUMBERS}
          left={KW}
          series={[
            {
              name: say('Load by temperature', '温度与负荷'),
              kind: 'dots',
              points: DAY.map(({ y }, index) => ({
                x: 12 + ((index * 7) % 25) * 0.7,
                y: y! / 2 + index * 9,
              })),
            },
          ]}
        />
      ),
    }),
  },
  {
    name: 'Chart: states',
    about: 'It keeps its height, and shows a gap where there is no value.',
    states: () => ({
      loading: <Chart isLoading series={[]} />,
      empty: <Chart series={[]} />,
      gaps: (
        <Chart
          x={TIMES}
          left={KW}
          series={[
            {
              name: 'P',
              kind: 'area',
              points: hours(25, i => ((i > 6 && i < 10) || i === 15 || i === 17 ? null : load(i))),
            },
          ]}
        />
      ),
      'one point': <Chart series={[{ name: 'P', points: DAY.slice(0, 1) }]} x={TIMES} left={KW} />,
      'one bar': <Chart series={[{ name: 'P', kind: 'bar', points: days(1, load) }]} left={KWH} />,
      'negative values': (
        <Chart
          left={KWH}
          series={[
            { name: say('Balance', '余额'), kind: 'bar', points: days(14, i => load(i, 14) - 480) },
          ]}
        />
      ),
      '10,000 points': <Chart series={[{ name: 'P', points: YEAR }]} x={TIMES} left={KW} />,
    }),
  },
  {
    name: 'RingChart',
    about: 'Shares of a whole, as a ring or a pie.',
    states: () => (
      <Row>
        <RingChart slices={[slice(62, 0), slice(23, 1), slice(9, 2), slice(6, 3)]}>
          <PlainText style={[styles.total, { color: appTheme.vhTextTitle }]}>100</PlainText>
        </RingChart>
        <RingChart hole={0} slices={[slice(62, 0), slice(23, 1), slice(15, 2)]} />
      </Row>
    ),
  },
  {
    name: 'HomeCard, ShareChart',
    about: 'A subject of the overview, here with an explanation.',
    states: () => (
      <Page style={styles.ground}>
        <HomeCard
          title={say('Consumption', '用电量')}
          comment={say('Without the sites that report late.', '不含延迟上报的站点。')}
          height={120}
        >
          <ShareChart
            shares={[
              { name: LIGHTING(), value: 62 },
              { name: COOLING(), value: 38 },
            ]}
            total={100}
          />
        </HomeCard>
      </Page>
    ),
  },
  {
    name: 'SemiCircleGauge',
    about: 'A value on a scale that ends in a zone which warns.',
    states: () => (
      <Row>
        {[0.32, 0.91].map(value => (
          <SemiCircleGauge key={value} value={value} radius={70}>
            <PlainText style={[styles.gauge, { color: appTheme.vhBrandNomarl }]}>
              {Math.round(value * 100)}%
            </PlainText>
          </SemiCircleGauge>
        ))}
      </Row>
    ),
  },
]

const COLORS = ['#4ecc74', '#3ba1ff', '#fbd438', '#f3647c']
const slice = (value: number, color: number) => ({ value, color: COLORS[color]! })

export const charts: Section = { name: 'Charts', folder: 'app/ui/charts', entries }

const styles = StyleSheet.create({
  card: { marginHorizontal: 16 },
  ground: { paddingBottom: 12 },
  total: { fontSize: 18, fontWeight: 'bold' },
  gauge: { fontSize: 26 },
})
