/*
 * Checks how pages of alarms are joined and how tickets are tied to them, including what a reload
 * keeps.
 */
import { linkTickets, mergePage } from './alarmPages'

const alarm = (id: number) => ({ id, businessKey: `key-${id}` })

test('a page that comes twice, or holds a row that moved, doubles nothing', () => {
  const first = mergePage([], [alarm(1), alarm(2)], 1)
  const second = mergePage(first, [alarm(2), alarm(3)], 2)
  const again = mergePage(second, [alarm(2), alarm(3)], 2)
  expect(again.map(({ id }) => id)).toEqual([1, 2, 3])
  // Page 1 starts over: the rows held before are gone.
  expect(mergePage(again, [alarm(4)], 1).map(({ id }) => id)).toEqual([4])
})

test('an alarm keeps its ticket over a reload, and loses it when a look finds none', () => {
  // Both tickets belong to one alarm, and the first in the list must win.
  const tickets = [
    { id: 't1', ownerId: 'key-1', createUserName: 'Li', createTime: '2026-03-02 08:00:00' },
    { id: 't2', ownerId: 'key-1' },
  ]
  // Alarm 2 is not asked about, so its `hasTicket` stays absent, which means unknown rather than
  // none.
  const asked = [{ ownerId: 'key-1' }]
  const [linked, unasked] = linkTickets([alarm(1), alarm(2)], tickets, asked)
  expect(linked).toMatchObject({ hasTicket: true, ticketId: 't1', createUserName: 'Li' })
  expect(unasked).not.toHaveProperty('hasTicket')

  const reloaded = mergePage([linked!], [alarm(1)], 1)
  expect(reloaded[0]).toMatchObject({ hasTicket: true, ticketId: 't1' })
  // Asked about and not found: now the link is cleared.
  expect(linkTickets(reloaded, [], asked)[0]).toMatchObject({
    hasTicket: false,
    ticketId: undefined,
  })
})
