import { testDisk } from '@/platform/testDisk'
import { closeDatabase, executeSql } from './offlineDatabase'
import { TABLE_NAMES } from './offlineTables'
import { claimOfflineWork, clearOfflineWork, storeEpoch } from './offlineWork'
import { TICKET_LOG_ADD, TICKET_LOG_DELETE, TICKET_LOG_UPDATE } from './queuedOperation'
import { ABNORMAL_TICKET, type Fields } from './recordForms'
import { ticketCache } from './ticketCache'
import { ticketCacheAsync } from './ticketCacheAsync'
import { prepareRows } from './upload/uploadQueue'

const everything = () => Promise.all(TABLE_NAMES.map(table => executeSql(`select * from ${table}`)))

const log = { Id: 1001, TicketId: 7, Content: 'Fuse replaced', localCreate: true }
const note = { id: '1002', ticketId: '9', content: 'Door open', localCreate: true }
const task = (IsIgnored: boolean) => ({ content: { cabinet: { IsIgnored } } })
const order = { Id: 7, Status: 2, Content: 'Pump', Logs: [{ Id: 1, TicketId: 7 }] }
const other = { ...order, Id: 8 }

/** The service has the note of the ticket 9, under an id of its own. */
const arrived = { ...note, id: '77', localCreate: undefined }
const look = (ticket: object) =>
  prepareRows(
    { form: ABNORMAL_TICKET, ticketId: '9', began: storeEpoch() },
    ticket as Fields,
    ({ rows }) => rows,
  )

/** Work of both sides: 7 and 9 have unsent changes, 8 has none. */
async function spendDay() {
  await closeDatabase()
  testDisk.insert()
  // Changes reach the file long before they are complete.
  await executeSql('pragma cache_size = 1')
  await claimOfflineWork({ userId: 1, customerId: 2 })
  await ticketCache.cacheDownloadTickets('2027-01-01', [order, other])
  await ticketCache.cacheDownloadServiceTickets('2027-01-01', [{ Id: 5, Status: 1 }])
  await ticketCacheAsync.cacheDownloadTickets('2027-01-01', [{ id: '9', ticketState: 10 }])
  await ticketCache.cacheTicketLogOperate(TICKET_LOG_ADD, log)
  await ticketCache.cacheServiceTicketModify(5, 2, task(true))
  await ticketCacheAsync.cacheTicketModify('9', 3, { status: 20 })
  await ticketCacheAsync.cacheTicketLogOperate(TICKET_LOG_ADD, note)
  await executeSql(`update ticket_operation set sent = '{"before":[]}' where log_id = '1002'`)
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const kept = ['nextTick', 'setImmediate', 'setTimeout', 'queueMicrotask'] as const
  jest.useFakeTimers({ now: Date.parse('2027-01-01T08:00:00'), doNotFake: [...kept] })
})
afterAll(async () => {
  await closeDatabase()
  testDisk.wipe()
})

test.each<[string, () => Promise<unknown>]>([
  ['a downloaded day', () => ticketCache.cacheDownloadTickets('2027-01-02', [order, other])],
  [
    'new content',
    () => ticketCacheAsync.cacheTicketModify(9, 2, { content: 'b', ticket: '{"id":9}' }),
  ],
  [
    'an edited log',
    () => ticketCache.cacheTicketLogOperate(TICKET_LOG_UPDATE, { ...log, Content: 'b' }),
  ],
  [
    'a log of the service',
    () => ticketCacheAsync.cacheTicketLogOperate(TICKET_LOG_DELETE, { id: '3', ticketId: '9' }),
  ],
  ['a changed task', () => ticketCache.cacheServiceTicketModify(5, 2, task(false))],
  ['an executed logbook ticket', () => ticketCache.cacheServiceTicketModify(5, 1)],
  ['work on its way', () => look({ id: '9', ticketState: 10 })],
  ['work that has arrived', () => look({ id: '9', ticketState: 20, ticketLogs: [arrived] })],
  ['a ticket given up', () => ticketCache.clearTicket(7)],
  ['a change of the user', () => claimOfflineWork({ userId: 3, customerId: 2 })],
  ['a logout', clearOfflineWork],
])('%s: the app killed at any moment leaves all of it or nothing', async (_, write) => {
  await spendDay()
  const before = await everything()
  await write()
  const after = await everything()
  expect(after).not.toEqual(before)

  let statements = 0
  for (let wasKilled = true; wasKilled; statements += 1) {
    await spendDay()
    testDisk.killAppAfter(statements)
    await write().catch(() => {})
    await closeDatabase()
    wasKilled = testDisk.restartApp()
    expect(await everything()).toEqual(wasKilled ? before : after)
  }
  expect(statements).toBeGreaterThan(3)
})

const signature = 'x'.repeat(100_000)

test('on a full disk the store keeps what it has, and says what it could not take', async () => {
  await spendDay()
  const before = await everything()
  const [size] = await executeSql('pragma page_count')
  await executeSql(`pragma max_page_count = ${size!.page_count}`)
  const large = { ...other, status: 3, Summary: signature }
  expect(await ticketCache.cacheTicketModify(7, 7, signature)).toBe(false)
  expect(await ticketCache.cacheDownloadTickets('2027-01-02', [other, large])).toBe(false)
  await expect(ticketCacheAsync.cacheTicketModify('9', 3, large)).rejects.toThrow('full')
  expect(await everything()).toEqual(before)

  await executeSql('pragma max_page_count = 100000')
  expect(await ticketCache.cacheTicketModify(7, 7, signature)).toBe(true)
})
