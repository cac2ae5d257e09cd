import { executeSql } from './offlineDatabase'
import { claimOfflineWork, clearOfflineWork } from './offlineWork'
import { ticketCache } from './ticketCache'
import type { ChangeData } from './ticketChanges'

const NOW = '2027-01-01 08:00:00'
const DAY = '2027-01-01'
const order = { Id: 7, TicketType: 7, Status: 2, Content: 'Pump', Logs: [{ Id: 1, TicketId: 7 }] }

beforeEach(async () => {
  const kept = ['nextTick', 'setImmediate', 'setTimeout', 'queueMicrotask'] as const
  jest.useFakeTimers({ now: Date.parse('2027-01-01T08:00:00'), doNotFake: [...kept] })
  await clearOfflineWork()
  await claimOfflineWork({ userId: 1, customerId: 2 })
  await ticketCache.cacheDownloadTickets(DAY, [order, { Id: 8 }])
})

test('a day that is downloaded again replaces what has no unsent changes', async () => {
  await ticketCache.cacheTicketModify(7, 1, 4)
  jest.setSystemTime(Date.parse('2027-01-02T08:00:00'))
  const [fresh, log] = [
    { Id: 8, Status: 1, Content: 'Lamp' },
    { Id: 2, TicketId: 8 },
  ]
  await ticketCache.cacheDownloadTickets('2027-01-02', [order, { ...fresh, Logs: [log] }])

  expect(await ticketCache.getTicketFromCache([8, 7, 6], true)).toEqual([
    { ...order, Status: 4, DownloadTime: NOW },
    { ...fresh, Logs: [log], DownloadTime: '2027-01-02 08:00:00' },
  ])
  expect(await ticketCache.getTicketLogsFromCache(7)).toEqual(order.Logs)
  expect(await ticketCache.getTicketLogsFromCache('8')).toEqual([log])
  expect(await ticketCache.getCacheTicketByDate('2027-01-02')).toMatchObject([{ Id: 8 }])
  expect(await ticketCache.getCacheDays()).toEqual([DAY, '2027-01-02'])
  expect(await ticketCache.getCacheTicketCount()).toBe(2)
})

test('a ticket of several days is found on each, and its days stay marked', async () => {
  const long = { Id: 9, StartTime: '2027-01-01 08:00:00', EndTime: '2027-01-03 18:00:00' }
  await ticketCache.cacheDownloadTickets(DAY, [long])
  await ticketCache.cacheDownloadTickets('2027-01-02', [long, { Id: 10 }])
  const idsOf = async (day: string) =>
    (await ticketCache.getCacheTicketByDate(day))?.map(ticket => ticket.Id)
  expect(await idsOf(DAY)).toEqual([7, 8, 9])
  expect(await idsOf('2027-01-02')).toEqual([9, 10])
  expect(await idsOf('2027-01-03')).toEqual([9])
  expect(await idsOf('2027-01-04')).toBeUndefined()
  expect(await ticketCache.getCacheDays()).toEqual([DAY, '2027-01-02'])
})

test('what has no way to the service holds up no download, and still shows', async () => {
  await ticketCache.cacheTicketModify(7, 3, { status: 2 })
  // This one was changed before it was downloaded.
  await ticketCache.cacheTicketModify(9, 1, 4)
  await ticketCache.cacheDownloadTickets(DAY, [
    { ...order, Content: 'New pump', Status: 1 },
    { Id: 9, Status: 2 },
  ])
  expect(await ticketCache.getTicketFromCache([7, 9], true)).toMatchObject([
    { Content: 'New pump', Status: 2 },
    { Id: 9, Status: 4 },
  ])
})

test('an inspection without content can be read', async () => {
  await ticketCache.cacheDownloadTickets(DAY, [{ Id: 9, TicketType: 6 }])
  expect(await ticketCache.getTicketFromCache(9)).toMatchObject({ InspectionContent: [] })
})

const inspection = { ...order, TicketType: 6, Content: '[]' }
const text = JSON.stringify

type Row = {
  [C in keyof ChangeData]: [what: string, type: C, data: ChangeData[C], row: object, held: object]
}[keyof ChangeData]

test.each<Row>([
  ['submitted', 1, 4, { new_status: 4, new_content: '' }, { Status: 4 }],
  [
    'closed',
    1,
    { status: 3, content: 'Safe' },
    { new_status: 3, new_content: 'Safe' },
    { Status: 3, ChiefOperatorConductResult: 'Safe' },
  ],
  ['closed without a word', 1, { status: 3 }, { new_status: 3, new_content: '' }, { Status: 3 }],
  [
    'inspected',
    2,
    { content: [{ MainItems: [] }], ticket: text(inspection), summary: 'Dry' },
    { new_status: '' },
    { TicketType: 6, InspectionContent: [{ MainItems: [] }], DownloadTime: NOW },
  ],
  ['summed up', 2, { summary: 'Dry' }, { new_content: '{"summary":"Dry"}' }, { Content: 'Pump' }],
  [
    'reached',
    3,
    { status: 2, urgenceTicket: true },
    { new_status: 2, new_content: '{"status":2,"urgenceTicket":true}' },
    { Status: 2, UserTicketStatus: 3 },
  ],
  ['signed', 7, '/9j/', { new_content: '/9j/' }, { SignFilePath: 'data:image/jpeg;base64,/9j/' }],
  ['approved', 8, '/9j/', {}, { ChiefOperatorSignFilePath: 'data:image/jpeg;base64,/9j/' }],
])('a work order is %s offline, held or not', async (_, type, data, row, held) => {
  const changes = [7, '99'].map(id => ticketCache.cacheTicketModify(id, type, data))
  expect(await Promise.all(changes)).toEqual([true, true])
  const queued = { operation_time: NOW, operation_type: type, log_id: null, ...row }
  expect(await ticketCache.getUnSyncTickets()).toMatchObject([
    { ticket_id: '7', ...queued },
    { ticket_id: '99', ...queued },
  ])
  expect(await ticketCache.getTicketFromCache(7)).toMatchObject(held)
  expect(await ticketCache.getTicketFromCache(99)).toBeNull()
  expect(await ticketCache.isTicketUpdatedInCache(99)).toBe(true)
})

test('what the service has taken shows here at once, but not over work that waits', async () => {
  const taken = { Status: 3, InspectionContent: [{ MainItems: [] }], SignFilePath: 'key' }
  await ticketCache.cacheDownloadTickets(DAY, [inspection])
  await ticketCache.showTaken(7, taken)
  expect(await ticketCache.getTicketFromCache(7)).toMatchObject(taken)

  await ticketCache.cacheTicketModify(7, 1, 4)
  await ticketCache.showTaken(7, { Status: 2 })
  expect(await ticketCache.getTicketFromCache(7)).toMatchObject({ ...taken, Status: 4 })
})

test('a log written offline is one addition, whatever is done to it; others queue each step', async () => {
  const mine = { Id: 500, TicketId: 7, Content: 'a', UpdateTime: NOW, localCreate: true }
  const edited = { ...mine, Content: 'b' }
  const theirs = { Id: 1, TicketId: 7, UpdateTime: '2027-01-01 07:00:00' }
  const queue = async () =>
    (await ticketCache.getUnSyncTickets()).map(row => [row.operation_type, row.new_content])

  await ticketCache.cacheTicketLogOperate(4, mine)
  await ticketCache.cacheTicketLogOperate(5, edited)
  await ticketCache.cacheTicketLogOperate(5, theirs)
  expect(await ticketCache.getTicketLogsFromCache(7)).toEqual([edited, theirs])
  expect(await queue()).toEqual([
    [4, text(edited)],
    [5, text(theirs)],
  ])

  await ticketCache.cacheTicketLogOperate(6, edited)
  await ticketCache.cacheTicketLogOperate(6, theirs)
  expect(await ticketCache.getTicketLogsFromCache(7)).toEqual([])
  expect(await queue()).toEqual([
    [5, text(theirs)],
    [6, text(theirs)],
  ])
})

test('a logbook ticket gathers its changes in one row', async () => {
  const [first, second] = [{ ItemInfo: null }, { IsIgnored: true }]
  const ticket = { Id: 5, Status: 1, Content: { door: first, lamp: first } }
  await ticketCache.cacheDownloadServiceTickets(DAY, [ticket])
  await ticketCache.cacheServiceTicketModify(5, 2, { content: { door: second } })
  await ticketCache.cacheServiceTicketModify(5, 1)
  await ticketCache.cacheServiceTicketModify(5, 2, { content: { lamp: second } })
  const content = { door: second, lamp: second }
  expect(await ticketCache.getUnSyncServiceTickets()).toMatchObject([
    { ticket_id: '5', operation_type: 2, new_status: 2, new_content: text({ content }) },
  ])
  const held = [{ ...ticket, Status: 2, Content: content, DownloadTime: NOW }]
  expect(await ticketCache.getServiceTicketFromCache([5])).toEqual(held)
  expect(await ticketCache.getCacheServiceTicketByDate(DAY)).toEqual(held)

  await ticketCache.clearServiceTicketById(5)
  expect(await ticketCache.isServiceTicketInCache(5)).toBe(false)
  expect(await ticketCache.isServiceTicketUpdatedInCache(5)).toBe(false)
})

test('all of a long queue is read as it was made, whatever the clock said', async () => {
  await executeSql(
    `with recursive row(n) as (select 1 union all select n + 1 from row where n < 1500)
     insert into ticket_operation (ticket_id, operation_time, operation_type, new_status)
     select 'a' || n, '2027-01-01 0' || (9 - n / 1000), 1, 4 from row`,
  )
  const rows = await ticketCache.getUnSyncTickets()
  expect(rows.map(row => row.ticket_id)).toEqual(rows.map((_, index) => `a${index + 1}`))
  expect(rows).toHaveLength(1500)
})

test('a day too large for one statement is stored whole', async () => {
  const Content = 'x'.repeat(1_500_000)
  const day = [11, 12, 13].map(Id => ({ Id, Content, Logs: [{ Id, TicketId: Id, Content }] }))
  expect(await ticketCache.cacheDownloadTickets('2027-01-03', day)).toBe(true)
  const held = await ticketCache.getCacheTicketByDate('2027-01-03')
  expect(held?.map(ticket => ticket.Id)).toEqual([11, 12, 13])
  expect(await ticketCache.getTicketLogsFromCache(13)).toEqual(day[2]!.Logs)
})

test('a record that cannot be read does not hide the others', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  await executeSql("update tickets set ticket_detail = 'broken' where ticket_id = '7'")
  expect(await ticketCache.getTicketFromCache(7)).toBeNull()
  expect(await ticketCache.getCacheTicketByDate(DAY)).toMatchObject([{ Id: 8 }])
  expect(warn).toHaveBeenCalledTimes(2)
  warn.mockRestore()
})

test('what cannot be asked or written is told apart', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  await executeSql('drop table ticket_operation')
  expect(await ticketCache.isTicketUpdatedInCache(7)).toBe(false)
  await expect(ticketCache.getUnSyncTickets()).rejects.toThrow()
  expect(await ticketCache.cacheTicketModify(7, 1, 4)).toBe(false)
  expect(await ticketCache.getTicketFromCache(7)).toMatchObject({ Status: 2 })
  await expect(ticketCache.cacheTicketModify(7, 9 as 8, '')).rejects.toThrow('error:unsupport type')
  await expect(ticketCache.cacheTicketLogOperate(7, order.Logs[0]!)).rejects.toThrow('错误：7')
  warn.mockRestore()
})
