import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { periodOf, placesOf } from './ticketLines'

const START = '2026-03-02 09:00:00'

test.each<[Partial<AbnormalTicket>, string]>([
  [{ startTime: START, endTime: '2026-03-04 17:30:00' }, '03-02 to 03-04'],
  [{ startTime: START, endTime: 'soon' }, '03-02 to -'],
  [{}, ''],
  [
    { startTime: START, extensionProperties: { duration: { unit: '1', value: 2 } } },
    '2026-03-02 09:00 Time Estimate 2 Hour',
  ],
  [{ extensionProperties: { duration: { unit: '7', value: 2 } } }, 'Time Estimate 2'],
])('the time of %j', (ticket, text) => {
  expect(periodOf({ id: '1', ...ticket })).toBe(text)
})

test('each place is named once', () => {
  const assets = ['Hall 2', 'Hall 1', 'Hall 2', undefined].map((locationName, assetId) => ({
    assetId,
    locationName,
  }))
  expect(placesOf({ id: '1', assets })).toBe('Hall 2,Hall 1')
})
