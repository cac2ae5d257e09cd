/*
 * Checks how the period of a ticket is written, with and without the time of day.
 */
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { periodOf } from './nodeTickets'

const ticket = (start: string | null, end: string | null) =>
  ({ Id: 1, StartTime: start, EndTime: end }) as ServerTicket

// The times are dropped only if both ends fit a whole day: 00:00 to 18:00 keeps its 00:00. A
// missing end matches no such pair, so the start keeps its 08:30.
test.each([
  ['whole days', '2024-05-06T00:00:00', '2024-05-06T23:59:00', '2024-05-06 至 2024-05-06'],
  ['times', '2024-05-06T08:30:00', '2024-05-06T17:00:00', '2024-05-06 08:30 至 2024-05-06 17:00'],
  [
    'one time',
    '2024-05-06T00:00:00',
    '2024-05-06T18:00:00',
    '2024-05-06 00:00 至 2024-05-06 18:00',
  ],
  ['no end', '2024-05-06T08:30:00', null, '2024-05-06 08:30 至 -'],
])('%s', (_, start, end, text) => {
  expect(periodOf(ticket(start, end), 'open')).toBe(text)
})
