import { changeRange, isInDays } from './timeRange'

const at = (time: string) => new Date(`2027-03-${time}`)

test.each<[string, string, boolean]>([
  ['01T00:00', '05T23:59', true],
  ['01T00:00:30', '01T00:00:40', true],
  ['01T08:00', '02T00:00', false],
  ['01T00:00', '01T12:00', false],
])('from %s to %s', (start, end, expected) => {
  expect(isInDays({ start: at(start), end: at(end) })).toBe(expected)
})

test('an order can end when it starts, and not before', () => {
  const range = { start: at('02T00:00'), end: at('03T00:00') }
  // Some pickers answer the present hour with the day.
  expect(changeRange(range, { start: at('03T15:20') }, 'date')).toBeDefined()
  expect(changeRange(range, { start: at('03T15:20') }, 'datetime')).toBeUndefined()
  expect(changeRange(range, { end: at('02T00:00') }, 'datetime')).toBeDefined()
  expect(changeRange(range, { end: at('01T23:59') }, 'date')).toBeUndefined()
})
