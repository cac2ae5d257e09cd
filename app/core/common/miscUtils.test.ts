/*
 * Checks number texts, password rules, the shared timer and the comparison of versions, mostly by
 * tables of input and expected result.
 */
import { isNewerVersion } from './isNewerVersion'
import { debounce, formatNumberThousands, verifyPass } from './miscUtils'

// "abc" is a text and not NaN itself, so it passes the check for a missing value and becomes NaN
// only on conversion.
test.each([
  [1234567.891, '1,234,567.891'],
  [-123456, '-123,456'],
  ['1234.50', '1,234.5'],
  [0, '0'],
  [0.0000012, '0.0000012'],
  [1e-7, '0.0000001'],
  ['', '-'],
  [NaN, '-'],
  [null, '-'],
  ['abc', 'NaN'],
])('%p reads %s', (value, text) => {
  expect(formatNumberThousands(value)).toBe(text)
})

// "Abcde1!" has 7 characters, one too few. The last three rows are long enough, but the comma, the
// space and the bar lie outside the permitted set.
test.each([
  ['Abcdef1!', true],
  ['Abcde1[]', true],
  ['Abcde1!', false],
  ['abcdef1!', false],
  ['ABCDEF1!', false],
  ['Abcdefg!', false],
  ['Abcdefg1', false],
  ['Abcdef1,', false],
  ['Abcdef1! ', false],
  ['Abcdef1!|', false],
])('password %s: %s', (text, isGood) => {
  expect(verifyPass(text)).toBe(isGood)
})

test('of calls that follow each other closely, only the last one acts', () => {
  jest.useFakeTimers()
  const first = jest.fn()
  const last = jest.fn()
  debounce(first)
  // One millisecond before the default delay of 500 ends, so the first action is still waiting
  // when the second call clears it.
  jest.advanceTimersByTime(499)
  debounce(last, 100)
  jest.advanceTimersByTime(100)
  expect(last).toHaveBeenCalledTimes(1)
  jest.runAllTimers()
  expect(first).not.toHaveBeenCalled()
  jest.useRealTimers()
})

// From 1.2.9 to 1.10 the second parts decide, 10 against 2, before the 9 is compared.
test.each([
  ['1.2', '1.2.0', false],
  ['1.2.9', '1.10', true],
  ['2.0', '1.9.9', false],
  ['1.2', '1.2.0.1', true],
  ['1.2', '1.x', false, 'warns'],
  ['', '1.0', false, 'warns'],
])('from %p to %p is an update: %s', (current, candidate, isNewer, warns = '') => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  expect(isNewerVersion(current, candidate)).toBe(isNewer)
  expect(warn).toHaveBeenCalledTimes(warns ? 1 : 0)
  warn.mockRestore()
})
