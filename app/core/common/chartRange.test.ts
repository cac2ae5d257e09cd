/*
 * Checks the two ends of a chart's y axis and the blanking of repeated tick labels.
 */
import { getMinMax, uniqueTickFormat } from './miscUtils'

/**
 * The index serves as x, so values at the same position of two series stack up.
 */
const series = (...values: number[]) => ({ data: values.map((y, x) => ({ x, y })) })

test.each<[string, number[][], boolean, [number, number]]>([
  ['rounds up at the leading digit', [[3, 47]], false, [0, 50]],
  ['also below 1', [[0.5]], false, [0, 0.5]],
  ['keeps the least value as it is', [[-5, 12]], false, [-5, 20]],
  ['no values', [], false, [0, 1]],
  ['only zeros', [[0, 0]], false, [0, 1]],
  ['only negative values', [[-5], [-0.3]], false, [-5, 0]],
  ['tiny values keep a height', [[0.003]], false, [0, 0.003]],
  [
    'stacks add up',
    [
      [10, 60],
      [20, 60],
    ],
    true,
    [0, 200],
  ],
])('y axis: %s', (_, values, stacked, range) => {
  // The stacks at x 0 and 1 are 10 + 20 = 30 and 60 + 60 = 120; 120 rounds up to 200.
  expect(
    getMinMax(
      values.map(list => series(...list)),
      stacked,
      [0, 1],
    ),
  ).toEqual(range)
})

test('a label that repeats the one before is left out', () => {
  const days = ['Mon', 'Mon', 'Tue']
  expect(days.map((day, i) => uniqueTickFormat(day, i, days))).toEqual(['Mon', '', 'Tue'])
  // Labels are compared after formatting: 1.2 and 1.4 both read "1".
  expect(uniqueTickFormat(1.4, 1, [1.2, 1.4], value => value.toFixed(0))).toBe('')
})
