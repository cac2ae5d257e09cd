/*
 * Checks how an answer becomes chart series: which axis each one takes, how values pair with
 * times, and how those times are written.
 */
import type { Analysis } from './analysis'
import { timeFormat, trendSeries, unitsOf } from './trendRules'

const unit = (uomName: string, uomEnName = '') => ({ uomName, uomEnName })
/**
 * The first series has three values for two times, and the fourth series has no refer object.
 */
const ANSWER: Analysis = {
  cardInfo: { referObjects: [unit('千瓦时', 'kWh'), unit('℃'), unit('千瓦时', 'kWh')] },
  xAxis: ['2025-03-01 00:00:00', '2025-03-02 00:00:00'],
  series: [
    { name: 'Use', data: [1.239, null, '3'] },
    { name: 'Heat', data: [9] },
    { name: 'Loss', data: [] },
    { name: 'More', data: [] },
  ],
}

test('the series of the second unit stand on the right, and what is missing is a gap', () => {
  expect(unitsOf(ANSWER)).toEqual(['kWh', '℃'])
  const series = trendSeries(ANSWER, 'column')
  // Only Heat has the second unit; More has none at all and so stays on the left.
  expect(series.map(({ axis }) => axis)).toEqual(['left', 'right', 'left', 'left'])
  expect(series[0]).toMatchObject({
    kind: 'bar',
    points: [
      { x: '2025-03-01 00:00:00', y: 1.24 },
      { x: '2025-03-02 00:00:00', y: null },
      { x: 2, y: 3 },
    ],
  })
})

test('several days are written as dates, a single one by its hours', () => {
  expect(timeFormat(ANSWER)('2025-03-02 00:00:00')).toBe('03-02')
  expect(timeFormat({ xAxis: ['2025-03-01 08:00:00'] })('2025-03-01 08:00:00')).toBe('08:00')
  expect(timeFormat(ANSWER)(2)).toBe('2')

  // Months count from 0, so 2 is March. Epoch numbers must end up as the same dates as texts do,
  // and the null series is dropped, which makes the second entry the first result.
  const days = [1, 2].map(day => new Date(2025, 2, day).getTime())
  const answer = { xAxis: days, series: [null, { data: [1, 2] }] }
  const [series] = trendSeries(answer, 'line')
  expect(series!.points.map(({ x }) => timeFormat(answer)(x))).toEqual(['03-01', '03-02'])
})
