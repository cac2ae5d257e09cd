import { createWeeks } from './weeks'

test('a week begins on Monday, and each day finds its own', () => {
  // A Sunday: still the last day of its week.
  const { daysOf, weekOf } = createWeeks('2026-03-29')
  const week = weekOf('2026-03-29')
  expect(daysOf(week)).toEqual([23, 24, 25, 26, 27, 28, 29].map(day => `2026-03-${day}`))
  for (const offset of [-300, -1, 1, 300]) {
    expect(daysOf(week + offset).map(weekOf)).toEqual(Array(7).fill(week + offset))
  }
})
