import { useState } from 'react'
import { Button, useWindowDimensions, View } from 'react-native'
import Svg, { Line, Path } from 'react-native-svg'
import { Chart } from '@/app/ui/charts/Chart'
import { SidewaysDrag } from '@/platform/sidewaysDrag'

const HOUR = 3_600_000
const START = Date.UTC(2025, 0, 1)
const HEIGHT = 240
const TOP = 600

/** A load that follows the day, the week and the season. */
const loadAt = (hour: number) =>
  300 +
  120 * Math.sin(hour / 1400) +
  80 * Math.sin((hour / 12) * Math.PI) +
  60 * Math.sin((hour / 84) * Math.PI) +
  30 * Math.sin(hour * 7.3)

const POINTS = Array.from({ length: 10_000 }, (_, hour) => ({
  x: START + hour * HOUR,
  y: loadAt(hour),
}))
const SERIES = [{ name: '负荷', points: POINTS }]
const TIMES = { kind: 'times' } as const

/** The least that could stand in the chart's place: a path, and a line at the finger. */
function BarePath() {
  const { width } = useWindowDimensions()
  const [finger, setFinger] = useState(0)
  const place = ({ y }: (typeof POINTS)[number], index: number) =>
    `${(index / POINTS.length) * width} ${HEIGHT - (y / TOP) * HEIGHT}`
  return (
    <SidewaysDrag testID="chart.plot" onDrag={setFinger}>
      <Svg width={width} height={HEIGHT}>
        <Path d={`M${POINTS.map(place).join('L')}`} fill="none" stroke="green" strokeWidth={2} />
        <Line x1={finger} x2={finger} y2={HEIGHT} stroke="gray" />
      </Svg>
    </SidewaysDrag>
  )
}

/** Shows 10,000 points at a press. */
export function ChartPage({ isBare }: { readonly isBare: boolean }) {
  const [isShown, setShown] = useState(false)
  return (
    <View>
      <Button testID="show" title="Show" onPress={() => setShown(true)} />
      {isShown && (isBare ? <BarePath /> : <Chart series={SERIES} x={TIMES} />)}
    </View>
  )
}
