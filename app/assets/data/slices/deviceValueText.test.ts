/*
 * Pins down how readings and indicators are written out: how many digits they keep, and what
 * stands for a value that is missing or unreadable.
 */
import type { Entered } from '@/app/assets/data/nodeRecords'
import { formatParamValue, indicatorText } from './deviceValueText'

test.each<[Entered | undefined, string | null, string]>([
  ['1.2345', 'A', '1.23A'],
  [12.345, 'A', '12.3A'],
  [123.45, 'V', '123.5V'],
  ['1.005', null, '1.01'],
  [-2.5, '次', '-2次'],
  [7, '次', '7次'],
  ['1.5e-7', 'A', '0A'],
  // A breaker that carries nothing has been read all the same.
  [0, 'A', '0A'],
  ['NULL', 'A', '--'],
  [' ', 'A', '--'],
  [null, 'A', '--'],
  ['合闸', 'A', '合闸'],
])('a reading of %p %s shows as %s', (value, unit, text) => {
  expect(formatParamValue(value, unit)).toBe(text)
})

// Halves are rounded away from zero here, so -2.5 gives -3, while a reading of -2.5 gives -2. A
// blank text stays as it is.
test.each<[Entered | undefined, string, string]>([
  [3.14159, 'Hz', '3.14'],
  [12.345, 'Hz', '12.3'],
  [-2.5, '次', '-3'],
  [0, 'h', '0'],
  ['', 'h', ''],
  ['n/a', 'h', '--'],
  [null, 'h', '--'],
])('an indicator of %p %s shows as "%s"', (value, unit, text) => {
  expect(indicatorText(value, unit)).toBe(text)
})
