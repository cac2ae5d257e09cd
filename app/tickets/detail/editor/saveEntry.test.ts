import type { ApiCallAction } from '@/app/core/common/actions'
import type { Dispatch, Thunk } from '@/app/core/common/store'
import { requestMiddleware } from '@/app/core/net/requestMiddleware'
import { testReply } from '@/app/core/net/testReply'
import { connect } from '@/app/core/testing/connect'
import { claimOfflineWork, clearOfflineWork } from '@/app/offline/offlineWork'
import { TICKET_STATUS_CHANGE } from '@/app/offline/queuedOperation'
import { ticketCache } from '@/app/offline/ticketCache'
import { keepHere } from '@/app/tickets/detail/actions/keepHere'
import { changeOrder, orderWrites } from '@/app/tickets/detail/actions/orderWrites'
import { loadOrder } from '@/app/tickets/detail/loadOrder'
import { isSilent } from '@/app/tickets/detail/newestOrHeld'
import { removeLog } from '@/app/tickets/detail/threads/threadService'
import { openAlerts } from '@/app/ui/dialogs/modalAlert'
import { ofEntry } from '@/app/media/pictures/ticketPicture'
import { http } from '@/platform/http'
import { writeLog } from './saveEntry'

jest.mock('@/platform/http', () => ({ http: jest.fn(), NETWORK_FAILURE: '' }))

const [loose, tight] = [{ PictureId: 'loose' }, { PictureId: 'tight' }]
const log = { Id: 1, TicketId: 7, Content: 'Dry', Pictures: [loose, tight], CreateUser: 5 }
const user = { Id: 5, RealName: 'Li' }

/** What the store was asked for. */
let asked: unknown[] = []
const dispatch = ((action: Thunk<unknown> | ApiCallAction) => {
  if (typeof action === 'function') return action(dispatch, () => ({}))
  asked.push(action.body)
  return Promise.resolve(true)
}) as Dispatch

const noteQueued = jest.fn()
const firstTry = () => Promise.reject(new Error('The log was not queued.'))
const write = (content: string, pictures = [tight], changed?: typeof log) =>
  dispatch(
    writeLog(
      { ticketId: 7, log: changed, user },
      { content, pictures: pictures.map(ofEntry) },
      { noteQueued, firstTry },
    ),
  )
const held = async () =>
  (await ticketCache.getTicketLogsFromCache(7)).map(({ Content }) => Content).sort()
const unsent = async () => (await ticketCache.getUnSyncTickets()).length
const answerWith = (reply: object) =>
  jest.mocked(http).mockImplementation(async () => testReply(reply))

beforeAll(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  connect()
})
beforeEach(async () => {
  asked = []
  noteQueued.mockClear()
  await clearOfflineWork()
  await claimOfflineWork({ userId: 5, customerId: 2 })
  await ticketCache.cacheDownloadTickets('2027-01-01', [{ Id: 7, Status: 2, Logs: [log] }])
})

test('a picture that stays in an edited log stays at the service, too', async () => {
  answerWith({ Result: true, Error: '0' })
  expect(await write('Dry again', [tight], log)).toBe(true)
  expect(asked).toEqual([['loose']])
  expect(await held()).toEqual(['Dry again'])
})

test('a refused log is taken back, and one without an answer waits here', async () => {
  answerWith({ Result: false, Error: '050001251409' })
  expect(await write('Refused')).toBe(false)
  expect(openAlerts.get()).toMatchObject([{ message: '您不是该工单的执行人，请联系系统管理员' }])
  expect([await held(), await unsent()]).toEqual([['Dry'], 0])

  jest.mocked(http).mockImplementation(() => new Promise(() => {}))
  const writing = write('Late')
  await jest.advanceTimersByTimeAsync(1000)
  expect(noteQueued).toHaveBeenCalledTimes(2)
  await jest.advanceTimersByTimeAsync(5000)
  expect(await writing).toBe(true)
  expect([await held(), await unsent()]).toEqual([['Dry', 'Late'], 1])
})

test('a log is deleted at the service at once where there is a connection', async () => {
  const paths: string[] = []
  jest.mocked(http).mockImplementation(async ({ url }) => {
    paths.push(new URL(url).pathname)
    return testReply({ Result: true, Error: '0' })
  })
  expect(await dispatch(removeLog(7, log))).toBe(true)
  expect(paths[0]).toBe('/qoxapi/api/tickets/ticketlogs/delete/1')
  expect([await held(), await unsent()]).toEqual([[], 0])
})

test('what is kept here does not overtake saves that hang', async () => {
  await ticketCache.cacheDownloadTickets('2027-01-01', [{ Id: 8, Status: 2 }])
  const taken: string[] = []
  const saves: (() => void)[] = []
  jest.mocked(http).mockImplementation(async ({ url, body }) => {
    const step = new URL(url).pathname.split('/')[4]!
    if (step === 'setSummary') await new Promise<void>(resolve => saves.push(resolve))
    if (body) taken.push(step)
    return testReply({ Result: body ? true : { Id: 8, Status: 2 }, Error: '0' })
  })
  const send = requestMiddleware({} as never)(() => undefined) as Dispatch
  const save = (text: string) =>
    changeOrder(8, orderWrites.saveSummary({ Id: 8 }, text))(send, () => ({}))
  const first = save('Dry')
  await jest.advanceTimersByTimeAsync(20_000)
  const second = save('Tight')
  // It leaves now, and hangs as well.
  saves[0]!()
  await jest.advanceTimersByTimeAsync(20_000)
  expect([await first, await second]).toEqual([false, false])

  const keeping = keepHere(8, TICKET_STATUS_CHANGE, 4)
  await jest.advanceTimersByTimeAsync(90_000)
  expect([await keeping, taken]).toEqual([true, ['setSummary']])
  saves[1]!()
  await jest.advanceTimersByTimeAsync(90_000)
  expect(taken).toEqual(['setSummary', 'setSummary', 'submit'])
})

test('a line is silent no more once the service has refused what was kept here', async () => {
  await ticketCache.cacheDownloadTickets('2027-01-01', [{ Id: 9, Status: 2 }])
  jest.mocked(http).mockRejectedValueOnce(new Error('Network request failed'))
  await loadOrder('9')
  const [order, refusal] = [{ Result: { Id: 9, Status: 2 }, Error: '0' }, { Error: '050001251410' }]
  jest.mocked(http).mockImplementation(async ({ body }) => testReply(body ? refusal : order))
  const keeping = keepHere(9, TICKET_STATUS_CHANGE, 4)
  expect(isSilent(9)).toBe(true)
  await jest.advanceTimersByTimeAsync(1000)
  expect([await keeping, isSilent(9)]).toEqual([true, false])
})
