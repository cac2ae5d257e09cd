/*
 * Pins which points get a label, with a fixed now so that the outcome does not hang on the clock.
 */
import dayjs from 'dayjs'
import { timeLabels } from './timeLabels'

const at = (text: string) => dayjs(text).unix()
const NOW = at('2026-03-05 14:30')
const hoursBefore = (count: number) => NOW - 1800 - count * 3600

test('every fourth hour of the last day, whatever lies before it', () => {
  // Index 30 is 14:00 and index 0 is 08:00 of the day before; index 6, exactly 24 hours back,
  // falls just outside.
  const times = Array.from({ length: 31 }, (_, index) => hoursBefore(30 - index))
  expect(timeLabels(times, NOW)).toEqual([
    { index: 10, text: '18点' },
    { index: 14, text: '22点' },
    { index: 18, text: '02点' },
    { index: 22, text: '06点' },
    { index: 26, text: '10点' },
    { index: 30, text: '14点' },
  ])
})

test('points beside the full hour have no label', () => {
  expect(timeLabels([at('2026-03-05 10:01'), at('2026-03-05 09:59')], NOW)).toEqual([])
})
