/*
 * Fixes how decimals are rounded and written. The cases go from toFixed, which yields a number, to
 * the padded text and to formatNumber, which picks one of the two; units and percentages follow.
 */
import { formatNumber } from './formatNumber'
import {
  combineUnit,
  fillZeroAfterPointWithRound,
  getPercentageFormatValue,
  toFixed,
} from './unitFormatter'

// For 1.005 the point moves two places to give 100.5, which rounds to 101 and moves back to 1.01.
// Negative values are rounded without their sign, so -2.5 becomes -3 where Math.round alone would
// give -2.
test.each([
  [1.005, 2, 1.01],
  [-1.005, 2, -1.01],
  ['12.345', 2, 12.35],
  [2.5, 0, 3],
  [-2.5, 0, -3],
  [1e-7, 2, 0],
  [null, 2, 0],
  ['no number', 2, NaN],
])('%p with %i decimals rounds to %p', (value, digits, rounded) => {
  expect(toFixed(value, digits)).toBe(rounded)
})

test.each([
  [3, 2, '3.00'],
  [1.005, 2, '1.01'],
  [-1.25, 1, '-1.3'],
  [2.5, 0, '3'],
  [7, 3, '7.000'],
])('%p filled to %i decimals is %p', (value, digits, text) => {
  expect(fillZeroAfterPointWithRound(value, digits)).toBe(text)
})

// Without padding the result passes through a number, which drops the last zero of 2.50. Text
// without a point skips the decimals altogether.
test.each<[Parameters<typeof formatNumber>, string | null]>([
  [[3], '3'],
  [['1.005', 2], '1.01'],
  [[-2.345, 2], '-2.35'],
  [['2.50', 2], '2.5'],
  [['2.50', 2, true], '2.50'],
  [[2.25, 0, true], '2'],
  [[null], null],
])('formatNumber of %p is %p', (given, text) => {
  expect(formatNumber(...given)).toBe(text)
})

// A reading of zero is a value and keeps its unit; only a missing one asks to be filled in. The
// smallest ratio is 0.001 percent, which two decimals round to 0.
test('a reading carries its unit, and a ratio is a percentage', () => {
  expect(combineUnit('0', 'temperature')).toBe('0℃')
  expect(combineUnit(null, 'dust')).toBe('请填写')
  expect([null, 0, 0.123456, 0.5, 0.00001].map(getPercentageFormatValue)).toEqual([
    '-%',
    '0%',
    '12.35%',
    '50%',
    '0%',
  ])
})
