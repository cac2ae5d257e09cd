import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { nextOf, nextOfInspection, type Next, type OrderRights } from './nextButtons'

const ALL: OrderRights = { mayExecute: true, mayEdit: true, mayApprove: true }
const NOW = { isOffline: false, now: new Date('2027-03-05T08:00') }
const [REPAIR, RUSH_REPAIR, ON_SITE] = [4, 7, 3]

test.each<[string, Partial<ServerTicket>, Partial<OrderRights>, boolean, Next | null]>([
  ['later today', { Status: 1, StartTime: '2027-03-05 18:00' }, {}, false, 'begin'],
  ['tomorrow', { Status: 1, IsDJD: true, StartTime: '2027-03-06 00:00' }, {}, false, null],
  ['somebody has to accept it', { Status: 2, IsDJD: true }, {}, false, 'accept'],
  ['nobody does it yet', { Status: 5 }, {}, false, 'dispatch'],
  ['nor can anybody be found offline', { Status: 5 }, {}, true, null],
  ['a mere executor waits', { Status: 5 }, { mayEdit: false }, false, null],
  ['a rush repair begins on site', { Status: 1, TicketType: RUSH_REPAIR }, {}, false, 'arrive'],
  [
    'not there yet',
    { Status: 2, TicketType: RUSH_REPAIR, UserTicketStatus: 0 },
    {},
    false,
    'arrive',
  ],
  ['there', { Status: 2, TicketType: RUSH_REPAIR, UserTicketStatus: ON_SITE }, {}, false, 'work'],
  ['sent back', { Status: 9 }, {}, true, 'work'],
  ['handed in', { Status: 4 }, { mayExecute: false }, false, 'approve'],
  ['handed in, to somebody else', { Status: 4 }, { mayApprove: false }, false, null],
  ['closed', { Status: 3, TicketType: RUSH_REPAIR }, {}, false, null],
  ['somebody else works', { Status: 2 }, { mayExecute: false }, false, null],
])('%s', (_, fields, rights, isOffline, next) => {
  const order = { Id: 7, TicketType: REPAIR, StartTime: '2027-03-05 07:00', ...fields }
  expect(nextOf(order, { ...ALL, ...rights }, { ...NOW, isOffline })).toBe(next)
})

test.each<[number, Partial<OrderRights>, Next | null]>([
  [1, { mayEdit: false, mayApprove: false }, 'begin'],
  [9, {}, 'work'],
  [5, { mayEdit: false }, null],
  [4, {}, 'approve'],
  [4, { mayEdit: false }, null],
  [4, { mayExecute: false }, null],
])('an inspection with status %s, for %j', (Status, rights, next) => {
  expect(nextOfInspection({ Id: 7, Status }, { ...ALL, ...rights })).toBe(next)
})
