/*
 * Checks the top and the ticks for low, high and absent values.
 */
import { trendScale } from './trendScale'

// A highest value of 50 ends at 60, as neither 50 nor 55 divides by 3 or 4.
test.each<[number | null, readonly number[]]>([
  [null, [0, 10]],
  [-4, [0, 10]],
  [3, [0, 5]],
  [20, [0, 5, 10, 15, 20]],
  [20.5, [0, 10, 20, 30]],
  [37, [0, 10, 20, 30, 40]],
  [41, [0, 15, 30, 45]],
  [50, [0, 20, 40, 60]],
  [100, [0, 25, 50, 75, 100]],
  [101, [0, 35, 70, 105]],
])('the highest value %p', (highest, ticks) => {
  expect(trendScale([0, highest, null])).toEqual({ top: ticks.at(-1), ticks })
})
