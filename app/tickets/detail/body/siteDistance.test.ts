import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { arrivalText, awaitedAt, distanceText } from './siteDistance'

test.each([
  [40, '0.1km'],
  [1234, '1.2km'],
  [1250, '1.3km'],
  [15_000, '15.0km'],
])('%s metres', (metres, text) => {
  expect(distanceText(metres)).toBe(text)
})

test('who gets there after midnight reads the day, too', () => {
  const now = new Date('2027-03-05T23:00')
  expect([arrivalText(600, now), arrivalText(7200, now)]).toEqual(['23:10', '03-06 01:00'])
})

const TRAVELLER = { user: { UserTypeName: '驻场工程师' }, customerPrivilegeCodes: ['2207'] }
const REPAIR: ServerTicket = {
  Id: 7,
  TicketType: 7,
  Status: 1,
  Assets: [{ HierarchyId: 1 }, { HierarchyId: 2, Lat: 31, Lng: 121 }],
}

test.each<[string, Partial<ServerTicket>, string[], boolean]>([
  ['on the way', {}, ['2207'], true],
  ['without the right', {}, [], false],
  ['not accepted yet', { IsDJD: true }, ['2207'], false],
  ['there', { Status: 2, UserTicketStatus: 3 }, ['2207'], false],
  ['no rush', { TicketType: 4 }, ['2207'], false],
  ['nobody knows where', { Assets: null }, ['2207'], false],
])('%s', (_, fields, customerPrivilegeCodes, isShown) => {
  const site = awaitedAt({ ...REPAIR, ...fields }, { ...TRAVELLER, customerPrivilegeCodes })
  expect(site).toEqual(isShown ? { latitude: 31, longitude: 121 } : undefined)
})
