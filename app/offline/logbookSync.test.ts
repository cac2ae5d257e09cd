/*
 * Runs the logbook sync against a service that is one object in memory: the http mock answers
 * questions with it and merges posted tasks into it. The ticket is downloaded once, before the
 * tests, and changes then pass through the real cache and queue. The first test is one long story
 * in which each step starts from what the last one left, so its steps can't be reordered. The
 * second calls readyTasks directly, without the queue.
 */
import { emitAppEvent } from '@/app/core/common/appEvents'
import { testReply } from '@/app/core/net/testReply'
import { startReachability } from '@/app/core/session/reachability'
import { writeText } from '@/platform/files'
import { http } from '@/platform/http'
import { uploadForm } from '@/platform/upload'
import { readyTasks } from './logbookEntry'
import { logbookSync } from './logbookSync'
import { claimOfflineWork } from './offlineWork'
import { ticketCache } from './ticketCache'
import { SYNC_STATUS } from './upload/ticketSync'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/upload')

const task = (Note: string, ...Value: readonly unknown[]) => ({
  Note,
  ItemInfo: { InspectionInfoList: [{ Images: { Value } }] },
})
const service = { Id: 5, Status: 2, Content: { door: task(''), lamp: task('') } }
/**
 * The service's ticket has status 2, not 1, so toLogbookEntry leaves the status out and just the
 * tasks are posted.
 */
const change = (content: object) => ticketCache.cacheServiceTicketModify(5, 2, { content } as never)
const status = () => logbookSync.state.get().tasks.get('5')?.status

beforeAll(async () => {
  // These stay real so that awaited work goes on while the faked timers stand still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  startReachability()
  emitAppEvent('agreePrivacy')
  await claimOfflineWork({ userId: 1, customerId: 2 })
  jest.mocked(http).mockImplementation(async ({ body }) => {
    // A request without a body asks for the ticket; one with a body is an upload, a list with a
    // single entry.
    if (!body) return testReply({ Result: service, Error: '0' })
    Object.assign(service.Content, JSON.parse(body)[0].content)
    return testReply({ Result: [{ IsSuccess: true, Code: '0' }], Error: '0' })
  })
  // The clone keeps what the mock later merges into `service` out of the copy handed to the cache.
  await ticketCache.cacheDownloadServiceTickets('2027-01-01', [structuredClone(service)])
})

test('pictures go first, and a task that others have changed waits for the user', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  await writeText('file:///photo', '')
  const picture = { PictureId: 'key', uri: 'file:///photo' }
  const gone = { PictureId: 'gone', uri: 'file:///gone' }
  await change({ door: task('Rust', picture, gone) })
  jest.mocked(uploadForm).mockRejectedValueOnce(new Error('Network request failed'))
  await logbookSync.syncTicket('5')
  // The empty note shows that nothing was posted while a picture was still unsent.
  expect([status(), service.Content.door.Note]).toEqual([SYNC_STATUS.failed, ''])
  await logbookSync.syncTicket('5')
  // No file was written for `gone`, and the task arrives without it instead of waiting for it.
  expect([status(), service.Content.door]).toEqual([undefined, task('Rust', 'key')])

  // What the user sent before is no change by others.
  await change({ door: task('No rust') })
  await logbookSync.syncTicket('5')
  expect(service.Content.door).toEqual(task('No rust'))

  // Held is an empty note, the service has Broken and the user Fine: three different texts make a
  // conflict. Passing true skips that comparison.
  service.Content.lamp = task('Broken')
  await change({ lamp: task('Fine') })
  await logbookSync.syncTicket('5')
  expect([status(), service.Content.lamp.Note]).toEqual([SYNC_STATUS.changed, 'Broken'])
  await logbookSync.syncTicket('5', true)
  expect([status(), service.Content.lamp.Note]).toEqual([undefined, 'Fine'])
  expect(await ticketCache.getUnSyncServiceTickets()).toEqual([])

  // Who gives it up keeps the ticket as the service has it.
  await change({ lamp: task('Dark') })
  await logbookSync.giveUp('5')
  expect(await ticketCache.getUnSyncServiceTickets()).toEqual([])
  expect(await ticketCache.getServiceTicketFromCache(5)).toMatchObject([service])
})

test('with a connection, too, no task goes before its pictures', async () => {
  await writeText('file:///photo', '')
  const tasks = { door: task('Rust', { PictureId: 'key', uri: 'file:///photo' }, 'old') }
  // The upload fails once, so the same tasks give null first and keys on the second try. 'old' is
  // a key already and stays as it is.
  jest.mocked(uploadForm).mockRejectedValueOnce(new Error('Network request failed'))
  expect(await readyTasks(tasks)).toBeNull()
  expect(await readyTasks(tasks)).toEqual({ door: task('Rust', 'key', 'old') })
})
