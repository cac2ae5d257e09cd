/*
 * Drives the chart as a user would, by drag and by accessibility action, and reads the result from
 * the slider's value text. The layout event has to come first, since a chart of width 0 draws no
 * plot.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { State } from 'react-native-gesture-handler'
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils'
import { Chart } from './Chart'
import type { Series } from './series'

/**
 * Covers the kinds of point that read differently: a value, a gap (null), a zero, and a place that
 * the second series lacks altogether.
 */
const SERIES: readonly Series[] = [
  {
    name: '照明',
    points: [
      { x: '1月', y: 1200 },
      { x: '2月', y: null },
      { x: '3月', y: 0 },
    ],
  },
  {
    name: '空调',
    points: [
      { x: '1月', y: 30 },
      { x: '2月', y: null },
    ],
    gapText: '无数据',
  },
]

/** A phone tells how wide the chart is once it has drawn it. */
function renderChart(series: readonly Series[]) {
  render(<Chart testID="chart" series={series} left={{ unit: 'kWh' }} />)
  fireEvent(screen.getByTestId('chart'), 'layout', { nativeEvent: { layout: { width: 360 } } })
}
/** The first report says that the drag has begun, the second where it is. */
const dragTo = (x: number) =>
  act(() =>
    fireGestureHandler(getByGestureTestId('sidewaysDrag'), [
      { state: State.ACTIVE },
      { state: State.ACTIVE, x },
      { state: State.END, x },
    ]),
  )

test('a finger reads the nearest values, which stay when it has gone', () => {
  renderChart(SERIES)
  const plot = screen.getByRole('slider', { name: '照明, 空调' })
  dragTo(60)
  expect(screen.getByText('1,200')).toBeVisible()
  expect(plot).toHaveAccessibilityValue({ text: '1月, 1,200 kWh, 30 kWh' })
  // A gap reads as a dash with the unit, or as the series' own gapText without one.
  dragTo(190)
  expect(plot).toHaveAccessibilityValue({ text: '2月, - kWh, 无数据' })

  // One step on from the second month. Zero is read as a value, and the series without a point
  // there adds nothing.
  fireEvent(plot, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } })
  expect(plot).toHaveAccessibilityValue({ text: '3月, 0 kWh' })
})

test('without any value it says so', () => {
  renderChart([{ name: '照明', points: [{ x: '1月', y: null }] }])
  expect(screen.getByText('No Data')).toBeVisible()
  expect(screen.queryByRole('slider')).toBeNull()
})
