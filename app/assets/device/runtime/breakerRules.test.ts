/*
 * Checks the rules behind the health card: how an index and a measured value read, and which
 * values lie in a recommended range.
 */
import type { Entered } from '@/app/assets/data/nodeRecords'
import { healthOf, measuredText } from './breakerTexts'
import { isInRange, recommendedFor } from './recommendedRanges'

// 59.6 reads as 60 and is still poor, because the limit is compared before rounding; 120 is cut to
// 100.
test.each<[Entered | undefined, string, boolean, number]>([
  [120, '100', false, 1],
  ['59.6', '60', true, 0.596],
  [60, '60', false, 0.6],
  [undefined, '0', true, 0],
])('a health index of %p', (index, text, isPoor, share) => {
  expect(healthOf(index)).toEqual({ text, isPoor, share })
})

test.each([
  [{ value: 0.456, unit: 'A' }, '0.46A'],
  [{ value: '45.67', unit: 'ms' }, '45.7ms'],
  [{ value: '故障' }, '故障'],
  [undefined, ''],
])('%p reads "%s"', (measured, text) => {
  expect(measuredText(measured)).toBe(text)
})

test('both ends of a range are good, and a panel that nobody knows has none', () => {
  const { current } = recommendedFor('KYN中压柜', 'closingCoil')!
  expect([0.29, 0.3, '1', 1.01, undefined].map(value => isInRange(value, current))).toEqual([
    false,
    true,
    true,
    false,
    false,
  ])
  // Panel names must match exactly, upper and lower case included.
  expect(recommendedFor('kyn中压柜', 'motor')).toBeUndefined()
})
