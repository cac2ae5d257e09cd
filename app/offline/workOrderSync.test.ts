import { emitAppEvent } from '@/app/core/common/appEvents'
import { testReply } from '@/app/core/net/testReply'
import { startReachability } from '@/app/core/session/reachability'
import { writeText } from '@/platform/files'
import { http } from '@/platform/http'
import { uploadForm } from '@/platform/upload'
import { logbookSync } from './logbookSync'
import { executeSql } from './offlineDatabase'
import { claimOfflineWork } from './offlineWork'
import { TICKET_LOG_ADD } from './queuedOperation'
import { ticketCache } from './ticketCache'
import { LATE } from './upload/lateRequests'
import { workOrderSync } from './workOrderSync'

jest.mock('@/platform/http', () => ({ http: jest.fn(), NETWORK_FAILURE: '' }))
jest.mock('@/platform/upload', () => ({ uploadForm: jest.fn() }))

const DAY = '2027-01-01'
const SUBMITTED = 4
const WRONG_STATUS = '050001251410'

type Entry = { readonly OperationType: number; readonly Payload: { TicketLogContent: object } }

beforeAll(async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  startReachability()
  emitAppEvent('agreePrivacy')
  await claimOfflineWork({ userId: 1, customerId: 2 })
})

test('a work order whose answer was lost is not sent twice, and its refused change stays alone', async () => {
  const order = { Id: 7, Status: 2, Logs: [] as object[] }
  let isAnswering = false
  jest.mocked(http).mockImplementation(async ({ body }) => {
    if (!body) return testReply({ Result: order, Error: '0' })
    const entries = JSON.parse(body) as Entry[]
    if (entries.some(entry => entry.OperationType === 2))
      return testReply({ Result: false, Error: WRONG_STATUS })
    order.Logs.push(...entries.map(({ Payload }, Id) => ({ Id, ...Payload.TicketLogContent })))
    if (!isAnswering) throw new Error('Network request failed')
    return testReply({ Result: true, Error: '0' })
  })
  await ticketCache.cacheDownloadTickets(DAY, [order])
  const log = { Id: '1700000000000', TicketId: 7, Content: 'Dry', localCreate: true }
  await ticketCache.cacheTicketLogOperate(TICKET_LOG_ADD, log)

  const sync = workOrderSync.start()
  await jest.advanceTimersByTimeAsync(1000)
  await sync
  expect(workOrderSync.state.get().tasks.get('7')).toMatchObject({ status: 2 })

  isAnswering = true
  const submission = ticketCache.cacheTicketModify(7, 1, SUBMITTED)
  await jest.advanceTimersByTimeAsync(1000)
  await submission
  await ticketCache.cacheTicketLogOperate(TICKET_LOG_ADD, { ...log, Id: '2', Content: 'Tight' })
  await jest.advanceTimersByTimeAsync(LATE + 1000)
  expect(order.Logs).toMatchObject([{ Content: 'Dry' }, { Content: 'Tight' }])
  expect(await ticketCache.getUnSyncTickets()).toMatchObject([{ new_status: SUBMITTED }])
  expect(workOrderSync.state.get().tasks.get('7')?.refusals).toMatchObject([
    { change: { new_status: SUBMITTED }, reason: 'The service does not take one of your changes.' },
  ])

  await workOrderSync.giveUp('7')
  expect(await ticketCache.getUnSyncTickets()).toEqual([])
  expect(await ticketCache.getTicketFromCache(7)).toMatchObject({ Status: 2 })
})

test('an order that is no longer shown says why, and can be given up', async () => {
  const fault = (httpStatus: number, Error: string) =>
    testReply({ Result: false, Error }, httpStatus)
  await ticketCache.cacheDownloadTickets(DAY, [{ Id: 8, Status: 2 }])
  const change = ticketCache.cacheTicketModify(8, 1, SUBMITTED)
  await jest.advanceTimersByTimeAsync(1000)
  await change

  // A status is no word of the service about the order.
  jest.mocked(http).mockImplementation(async () => fault(500, '500'))
  await workOrderSync.syncTicket('8')
  expect(workOrderSync.state.get().tasks.get('8')).toMatchObject({ status: 2, refusals: [] })

  jest.mocked(http).mockImplementation(async () => fault(200, '050001251009'))
  await workOrderSync.syncTicket('8')
  const { refusals } = workOrderSync.state.get().tasks.get('8')!
  expect(refusals).toMatchObject([{ reason: '抱歉，您没有查看该工单权限' }])
  await workOrderSync.giveUp('8')
  expect(await ticketCache.isTicketInCache(8)).toBe(false)
})

test.each([
  ['says so', '{"code":"E0001"}', [{ reason: 'The service does not take one of the pictures.' }]],
  ['waits for the next try', '<html>Guest network</html>', []],
])('a picture that is not taken %s', async (_, text, refusals) => {
  const uri = 'file:///photo.jpg'
  await writeText(uri, '')
  jest.mocked(uploadForm).mockResolvedValue({ status: 200, text })
  jest.mocked(http).mockImplementation(async () => testReply({ Result: { Id: 9 }, Error: '0' }))
  await ticketCache.cacheDownloadTickets(DAY, [{ Id: 9, Status: 2 }])
  const log = { Id: '3', TicketId: 9, Pictures: [{ PictureId: 'p', uri }], localCreate: true }
  await ticketCache.cacheTicketLogOperate(TICKET_LOG_ADD, log)
  await workOrderSync.syncTicket('9')
  expect(workOrderSync.state.get().tasks.get('9')).toMatchObject({ status: 2, refusals })
  await ticketCache.clearTicket(9)
})

test('a phone that is full sends a picture once, and says what to do', async () => {
  const uri = 'file:///photo.jpg'
  await writeText(uri, '')
  jest.mocked(uploadForm).mockReset().mockResolvedValueOnce({ status: 200, text: '{"code":"0"}' })
  jest.mocked(http).mockImplementation(async () => testReply({ Result: { Id: 9 }, Error: '0' }))
  await ticketCache.cacheDownloadTickets(DAY, [{ Id: 9, Status: 2 }])
  const log = { Id: '4', TicketId: 9, Pictures: [{ PictureId: 'p', uri }], localCreate: true }
  await ticketCache.cacheTicketLogOperate(TICKET_LOG_ADD, log)
  await executeSql(`create temp trigger full before update on ticket_operation
                    begin select raise(abort, 'database or disk is full'); end`)
  await workOrderSync.syncTicket('9')
  await workOrderSync.syncTicket('9')
  expect(workOrderSync.state.get().tasks.get('9')?.refusals).toMatchObject([
    { reason: expect.stringContaining('free some space') },
  ])

  await executeSql('drop trigger full')
  await workOrderSync.syncTicket('9')
  expect(uploadForm).toHaveBeenCalledTimes(1)
  const body = expect.stringContaining('"Pictures":[{"PictureId":"p"}]')
  expect(http).toHaveBeenCalledWith(expect.objectContaining({ body }))
  await ticketCache.clearTicket(9)
})

test('a logbook ticket that has begun sends only its tasks, with their pictures as keys', async () => {
  const task = (value: unknown) => ({
    a: { ItemInfo: { InspectionInfoList: [{ Images: { Value: value } }] } },
  })
  const sent: unknown[] = []
  jest.mocked(http).mockImplementation(async ({ body }) => {
    if (!body) return testReply({ Result: { Id: 5, Status: 2 }, Error: '0' })
    sent.push(JSON.parse(body))
    return testReply({ Result: [{ IsSuccess: true, Code: '0' }], Error: '0' })
  })
  await ticketCache.cacheServiceTicketModify(5, 1)
  await ticketCache.cacheServiceTicketModify(5, 2, { content: task([{ PictureId: 'k1' }, 'k2']) })
  await logbookSync.start()
  expect(sent).toEqual([[{ ticketId: '5', content: task(['k1', 'k2']) }]])
  expect(await ticketCache.getUnSyncServiceTickets()).toEqual([])
})
