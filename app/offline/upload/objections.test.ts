import { ABNORMAL_TICKET } from '../recordForms'
import { objectionTo } from './objections'

const [ME, OTHER] = [1, 2]
const step = (hour: string, userId: number) => ({ userId, createTime: `2027-01-01 ${hour}:00:00` })
const ticket = (ticketState: number, ...steps: readonly object[]) => ({
  ticketState,
  ticketOperateLogs: steps,
})
const created = step('07', OTHER)
/** The phone's clock was slow when it got its copy. */
const copy = { ...ticket(10, created), DownloadTime: '2027-01-01 05:00:00' }

test.each<[string, object | null, object, string | null]>([
  ['as it was', copy, ticket(10, created), null],
  ['changed by others', copy, ticket(20, step('09', OTHER), created), 'changed'],
  ['changed by the user', copy, ticket(20, step('09', ME), created), null],
  ['changed by both', copy, ticket(20, step('10', ME), step('09', OTHER), created), 'changed'],
  ['without a history', copy, { ticketState: 20 }, null],
  [
    'held without a history',
    { DownloadTime: '2027-01-01 08:00:00' },
    ticket(20, step('09', OTHER)),
    'changed',
  ],
  [
    'changed at the very time',
    { DownloadTime: '2027-01-01 09:00:00' },
    ticket(20, step('09', OTHER)),
    null,
  ],
  ['not held any more', null, ticket(20, step('09', OTHER)), null],
  ['closed by others', copy, ticket(60, step('09', OTHER), created), 'closed'],
  ['closed by the user', copy, ticket(50, step('09', ME), created), null],
])('a ticket %s', (_, held, service, expected) => {
  expect(objectionTo(ABNORMAL_TICKET, held as never, service as never, ME)).toBe(expected)
})
