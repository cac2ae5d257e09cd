import { executeSql } from './offlineDatabase'
import { claimOfflineWork, clearOfflineWork } from './offlineWork'
import { ticketCache } from './ticketCache'
import { ticketCacheAsync } from './ticketCacheAsync'

const [DAY, NEXT_DAY] = ['2027-01-01', '2027-01-02']
const ticket = (id: string) => ({ id, ticketState: 30, ticketLogs: [{ id: '1', ticketId: id }] })
const order = (Id: number) => ({ Id, Status: 2, Logs: [{ Id: 1, TicketId: Id }] })
const note = { id: '2', ticketId: '7', localCreate: true }
const log = { Id: 2, TicketId: 7, localCreate: true }

/** Both services have the tickets 7 and 8 with a log 1, and unsent changes of 7. */
beforeEach(async () => {
  await clearOfflineWork()
  await claimOfflineWork({ userId: 1, customerId: 2 })
  await ticketCacheAsync.cacheDownloadTickets(DAY, [ticket('7'), ticket('8')])
  await ticketCache.cacheDownloadTickets(DAY, [order(7), order(8)])
  await ticketCacheAsync.cacheTicketModify('7', 3, { status: 20 })
  await ticketCacheAsync.cacheTicketLogOperate(4, note)
  await ticketCache.cacheTicketModify(7, 7, '/9j/')
  await ticketCache.cacheTicketLogOperate(4, log)
})

const contentOf = async (cache: typeof ticketCache | typeof ticketCacheAsync) => [
  await cache.getCacheTicketByDate(DAY),
  await cache.getTicketLogsFromCache(7),
  await cache.getTicketLogsFromCache(8),
  await cache.getUnSyncTickets(),
]

test.each<[string, () => Promise<unknown>, () => Promise<unknown>]>([
  [
    'a download',
    () => ticketCache.cacheDownloadTickets(NEXT_DAY, [order(7), { ...order(8), Status: 3 }]),
    () =>
      ticketCacheAsync.cacheDownloadTickets(NEXT_DAY, [
        ticket('7'),
        { ...ticket('8'), ticketState: 40 },
      ]),
  ],
  [
    'a new status',
    () => ticketCache.cacheTicketModify(7, 1, 4),
    () => ticketCacheAsync.cacheTicketModify(7, 1, 50),
  ],
  [
    'an edited log',
    () => ticketCache.cacheTicketLogOperate(5, { ...log, Content: 'b' }),
    () => ticketCacheAsync.cacheTicketLogOperate(5, { ...note, content: 'b' }),
  ],
  [
    'a deleted log',
    () => ticketCache.cacheTicketLogOperate(6, log),
    () => ticketCacheAsync.cacheTicketLogOperate(6, note),
  ],
  ['a ticket given up', () => ticketCache.clearTicket(7), () => ticketCacheAsync.clearTicket('7')],
])('%s changes nothing of the other service', async (_, changeOrder, changeTicket) => {
  const [orders, tickets] = [await contentOf(ticketCache), await contentOf(ticketCacheAsync)]
  await changeOrder()
  expect(await contentOf(ticketCache)).not.toEqual(orders)
  expect(await contentOf(ticketCacheAsync)).toEqual(tickets)

  const changed = await contentOf(ticketCache)
  await changeTicket()
  expect(await contentOf(ticketCacheAsync)).not.toEqual(tickets)
  expect(await contentOf(ticketCache)).toEqual(changed)
})

test('a ticket of the other service counts as not held', async () => {
  await ticketCache.clearTicket(8)
  await ticketCacheAsync.clearTicket(7)
  expect(await ticketCache.getTicketFromCache([7, 8], true)).toMatchObject([{ Id: 7 }])
  expect(await ticketCacheAsync.getTicketFromCache([7, 8], true)).toMatchObject([{ id: '8' }])
  expect(await ticketCache.isTicketInCache(8)).toBe(false)
  expect(await ticketCacheAsync.isTicketInCache(7)).toBe(false)
  expect(await ticketCacheAsync.isTicketUpdatedInCache(7)).toBe(false)
  expect(await ticketCache.isTicketUpdatedInCache(7)).toBe(true)
})

test('a work order that is not held keeps its changes, whatever has its id', async () => {
  await ticketCache.clearTicket(7)
  await ticketCache.cacheTicketModify(7, 7, '/9j/')
  await ticketCache.cacheTicketModify(7, 2, { summary: 'Dry' })
  await ticketCacheAsync.cacheTicketModify('8', 2, { content: 'b', ticket: '{"id":"8"}' })
  const ticketsOf = async (cache: typeof ticketCache | typeof ticketCacheAsync) =>
    (await cache.getUnSyncTickets()).map(row => [row.ticket_id, row.operation_type])
  expect(await ticketsOf(ticketCache)).toEqual([
    ['7', 7],
    ['7', 2],
  ])
  expect(await ticketsOf(ticketCacheAsync)).toEqual([
    ['7', 3],
    ['7', 4],
    ['8', 2],
  ])
})

test('the tickets of a day come by their state, as it is now', async () => {
  const states = async () =>
    (await ticketCacheAsync.getCacheTicketByDate(DAY))?.map(one => [one.id, one.ticketState])
  expect(await states()).toEqual([
    ['7', 20],
    ['8', 30],
  ])
  await ticketCacheAsync.cacheTicketModify('7', 1, 60)
  expect(await states()).toEqual([
    ['8', 30],
    ['7', 60],
  ])
  expect(await ticketCacheAsync.getUnSyncTickets()).toMatchObject([
    { operation_type: 3, new_status: 20, new_content: '{"status":20}' },
    { operation_type: 4, log_id: '2', new_content: JSON.stringify(note) },
    { operation_type: 1, new_status: 60, new_content: '' },
  ])
})

test('a log that was edited on its way, and then refused, goes out in its last form', async () => {
  const mark = (sent: string | null) =>
    executeSql('update ticket_operation set sent = ? where operation_type = 4', [sent])
  await mark('{"before":[]}')
  await ticketCacheAsync.cacheTicketLogOperate(5, { ...note, content: 'b' })
  await mark(null)
  await ticketCacheAsync.cacheTicketLogOperate(5, { ...note, content: 'c' })
  expect((await ticketCacheAsync.getUnSyncTickets()).slice(1)).toMatchObject([
    { operation_type: 4, new_content: JSON.stringify({ ...note, content: 'c' }) },
  ])
})

test('a failure rejects', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  await expect(ticketCacheAsync.cacheTicketLogOperate(9, note)).rejects.toThrow('错误：9')
  await executeSql('drop table tickets')
  await expect(ticketCacheAsync.getCacheDays()).rejects.toThrow()
  await expect(ticketCacheAsync.getTicketFromCache(7)).rejects.toThrow()
  warn.mockRestore()
})
