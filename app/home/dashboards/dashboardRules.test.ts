/*
 * Checks which layout modules become widgets and in what order, and where a period of recent days
 * begins and ends.
 */
import dayjs from 'dayjs'
import { recentDays, widgetsOf } from './dashboardRules'

/**
 * The card's id is ten times the module's, so a mix-up of the two would show.
 */
const module = (id: number, x: number, y: number, type = 'line') => ({
  id,
  config: JSON.stringify({ id: id * 10, x, y, refData: { type } }),
})

test('widgets stand row by row; what a phone cannot show or read is left out', () => {
  // Module 3 has an unknown kind, 5 broken JSON, 6 no refData and 7 no config.
  const modules = [
    module(1, 0, 8),
    module(2, 12, 0, 'card'),
    module(3, 0, 0, 'forecast'),
    module(4, 0, 0),
    { id: 5, config: '{ broken' },
    { id: 6, config: '{"id":60,"y":0}' },
    { id: 7 },
  ]
  expect(widgetsOf(modules)).toEqual([
    { id: 4, cardId: 40, kind: 'line' },
    { id: 2, cardId: 20, kind: 'card' },
    { id: 1, cardId: 10, kind: 'line' },
  ])
})

test.each([
  [1, '2025-03-14'],
  [7, '2025-03-08'],
  ['7', '2025-03-08'],
  [0, '2025-03-14'],
  [{}, '2025-03-14'],
])('%p recent days begin on %s', (count, first) => {
  // The afternoon hour shows that both ends move to the borders of their days.
  const { from, to } = recentDays(count, dayjs('2025-03-14 15:30'))
  expect(from.format('YYYY-MM-DD HH:mm:ss.SSS')).toBe(`${first} 00:00:00.000`)
  expect(to.format('YYYY-MM-DD HH:mm:ss.SSS')).toBe('2025-03-14 23:59:59.999')
})
