/*
 * Pins the texts that charts show for numbers, with their units and chart types. The cases lean
 * towards the edges: missing values, signs, and sizes at which a number changes its form.
 */
import { chartSupport, getChartTypeStr } from './chartTypes'
import { dataDispose, dataLabelFormatter, disposeValue, nFormatter, UomDispose } from './valueTexts'

// The suffix is chosen before rounding, so 999.99 gets none and reads 1000, not 1K.
test.each([
  [1234, 1, '1.2K'],
  [1_500_000, 2, '1.5M'],
  [999.99, 1, '1000'],
  [-5000, 0, '-5000'],
  [2e18, 2, '2E'],
])('%d abbreviated with %i decimals is "%s"', (value, digits, text) => {
  expect(nFormatter(value, digits)).toBe(text)
})

test.each([
  [1234, '1,234'],
  [1234.5, '1,234.5'],
  [0.126, '0.13'],
  [-2.5, '-2.5'],
  [0, '0'],
  [null, ''],
  ['no number', NaN],
])('a point of %p is labelled %p', (value, label) => {
  expect(dataLabelFormatter({ value })).toBe(label)
})

// EUI divides by the area, 5000 / 2000 = 2.5, and gives null when the area is missing or zero. A
// number that JavaScript writes with an exponent, such as 1e-7, comes back as it was given, not as
// text.
test.each<[Parameters<typeof disposeValue>, string | number | null]>([
  [[1234567.891, 'Energy'], '1,234,567.891'],
  [[-1234.5, 'Energy'], '-1,234.5'],
  [[0, 'Energy'], '0'],
  [[null, 'Energy'], null],
  [[1e-7, 'Energy'], 1e-7],
  [[1234.5, 'Cost'], '1,235'],
  [[5000, 'EUI', 2000], '2.5'],
  [[5000, 'EUI', '0'], null],
  [[5000, 'EUI'], null],
])('the text of %p is %p', (given, text) => {
  expect(disposeValue(...given)).toBe(text)
})

test('signed values, units and chart types', () => {
  // The sign is taken before rounding, so -0.04 keeps its minus and reads -0.
  expect([-3.14159, 2, -0.04, 0].map(dataDispose)).toEqual(['-3.1', '2', '-0', '0'])
  expect(UomDispose({ UomCode: 'kWh' }, 'EUI')).toBe('kWh/m²')
  expect(UomDispose({ UomCode: 'null' }, 'EUI')).toBeUndefined()
  const names = [2, '4', 6, 'x'].map(ChartType => getChartTypeStr({ ChartType }))
  expect(names).toEqual(['column', 'pie', 'line', 'line'])
  expect(['stack100', 'heatmap'].map(chartSupport)).toEqual([true, false])
})
