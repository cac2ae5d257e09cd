import { emitAppEvent } from '@/app/core/common/appEvents'
import { testReply } from '@/app/core/net/testReply'
import { startReachability } from '@/app/core/session/reachability'
import { claimOfflineWork } from '@/app/offline/offlineWork'
import { countFailed } from '@/app/offline/upload/ticketSync'
import { ticketSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { TYPE } from '@/modules/abnormal-ticket/records/codes'
import { session } from '@/modules/abnormal-ticket/service/session'
import { STATE } from '@/modules/ticket-kit/records/codes'
import { freeSpace } from '@/platform/freeSpace'
import { http } from '@/platform/http'
import { watchNetwork } from '@/platform/network'
import { loadDay, loadHeldDays, type TicketDay } from './dayList'
import { downloadDay } from './downloadDay'
import { workOn } from './ticketWork'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/network', () => ({ watchNetwork: jest.fn() }))
jest.mock('@/platform/freeSpace', () => ({ freeSpace: jest.fn(async () => 5e9) }))

const DAY = '2027-01-01'
const ticket = { id: '7', ticketType: TYPE.alarm, ticketState: STATE.toDo, ticketLogs: [] }
const job = { ...ticket, id: '8', ticketType: TYPE.inspection }

const answers: Record<string, unknown> = {}
let connect = (_isConnected: boolean) => {}
beforeAll(() => {
  jest.mocked(http).mockImplementation(async ({ url }) => {
    const data = await answers[url.split('/rest/')[1]!]
    if (data === undefined) throw new Error('Network request failed')
    return testReply(
      data instanceof Error ? { code: '10020', msg: data.message } : { code: '0', data },
    )
  })
  startReachability()
  emitAppEvent('agreePrivacy')
  connect = jest.mocked(watchNetwork).mock.calls[0]![0]
  session.change({ host: 'https://cloud.example/bff/zt/rest/', userId: 7, userName: 'Li' })
})
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  connect(true)
  await claimOfflineWork({ userId: 7, customerId: 3 })
  answers['ticket/downloadTicket'] = [ticket, job]
  answers['ticket/detail'] = ticket
})

/** The time that it takes passes. */
async function spend<T>(work: Promise<T>): Promise<T> {
  let isOver = false
  void work.finally(() => (isOver = true))
  while (!isOver) {
    await new Promise(setImmediate)
    await jest.advanceTimersByTimeAsync(1000)
  }
  return work
}

const download = () => downloadDay(DAY, ({ id }) => `Site ${id}`)

test('a day is there without a network, save for its jobs', async () => {
  expect(await download()).toMatchObject({ code: '0' })
  connect(false)
  expect(await loadHeldDays()).toMatchObject({ data: [DAY] })
  expect((await loadDay(DAY)).data?.tickets).toMatchObject([{ id: '7', locationInfo: 'Site 7' }])
  expect((await workOn('7')).isOffline).toBe(true)
  expect((await workOn('8')).isOffline).toBe(false)
})

test.each<[string, () => void, string]>([
  ['room', () => jest.mocked(freeSpace).mockResolvedValueOnce(1_999_999_999), 'less than 2GB'],
  ['the right', () => (answers['ticket/downloadTicket'] = new Error('Not yours.')), 'Not yours.'],
  ['an answer', () => delete answers['ticket/downloadTicket'], 'check your network'],
  [
    'the same customer',
    () => void claimOfflineWork({ userId: 7, customerId: 4 }),
    'download failed',
  ],
])('a download without %s says so', async (_, spoil, message) => {
  spoil()
  expect((await download()).msg).toContain(message)
})

test('what is done online shows without a network, also when its answer was lost', async () => {
  await download()
  const online = await workOn('7')
  await online.load('7')
  answers['ticket/start'] = true
  expect(await online.start('7')).toMatchObject({ code: '0' })
  // The service has taken the log, but nobody hears of it.
  const draft = { ticketId: '7', content: 'Dry', pictures: [] }
  expect(await online.saveLog(draft)).toMatchObject({ code: '0' })

  answers['ticket/ticketList'] = [ticket]
  expect((await loadDay(DAY)).data?.tickets).toMatchObject([{ ticketState: STATE.inProgress }])

  connect(false)
  const held = await (await workOn('7')).load('7')
  expect(held.data).toMatchObject({
    ticketState: STATE.inProgress,
    ticketLogs: [{ content: 'Dry' }],
  })
})

test('what the phone has already waits for no slow network, and outlasts a late refusal', async () => {
  answers['ticket/detail'] = { ...ticket, id: '9', ticketState: STATE.inProgress }
  const online = await workOn('9')
  await online.load('9')
  let refuse = () => {}
  answers['ticket/addLog'] = new Promise(resolve => {
    refuse = () => resolve(new Error('Too long.'))
  })
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  const saving = online.saveLog({ ticketId: '9', content: 'Wet', pictures: [] })
  await jest.advanceTimersByTimeAsync(5000)
  jest.useRealTimers()
  expect(await saving).toMatchObject({ code: '0', isKept: true })

  refuse()
  await new Promise(setImmediate)
  const held = await (await workOn('9')).load('9')
  expect(held.data).toMatchObject({ ticketLogs: [{ content: 'Wet' }] })
})

test('while no answer comes, the day and its tickets show as this phone has them', async () => {
  const other = { ...ticket, id: '11' }
  answers['ticket/downloadTicket'] = [other]
  await download()
  let answer = (_: unknown) => {}
  answers['ticket/ticketList'] = new Promise(resolve => (answer = resolve))
  let answerDetail = (_: unknown) => {}
  answers['ticket/detail'] = new Promise(resolve => (answerDetail = resolve))
  const online = await workOn('11')
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  let day: ReturnType<typeof loadDay> | undefined
  const shownDay = new Promise<TicketDay | undefined>(resolve => {
    day = loadDay(DAY, (change, status) => {
      if (status === 'ready') resolve(change())
      return true
    })
  })
  let loading: ReturnType<typeof online.load> | undefined
  const shownTicket = new Promise(resolve => {
    loading = online.load('11', held => {
      resolve(held)
      return true
    })
  })
  const shown = Promise.all([shownDay, shownTicket])
  expect(await spend(shown)).toMatchObject([
    { tickets: expect.anything(), isHeld: true },
    { id: '11' },
  ])
  jest.useRealTimers()

  // An answer from before the next step must not undo that step in the phone's copy.
  answers['ticket/start'] = true
  answers['ticket/detail'] = { ...other, ticketState: STATE.inProgress }
  await online.start('11')
  answer([{ ...other, title: 'Newer' }])
  expect((await day!).data).toMatchObject({ tickets: [{ title: 'Newer' }], isHeld: false })
  answerDetail(other)
  await loading
  connect(false)
  expect((await (await workOn('11')).load('11')).data?.ticketState).toBe(STATE.inProgress)
})

test('who gives up the work on a ticket keeps the ticket as the service has it', async () => {
  const record = { ...ticket, id: '10', ticketState: STATE.inProgress }
  answers['ticket/detail'] = record
  await (await workOn('10')).load('10')
  connect(false)
  await (await workOn('10')).submit('10')
  connect(true)
  answers['ticket/detail'] = { ...record, title: 'Newer' }
  await ticketSync.giveUp('10')
  connect(false)
  const held = await (await workOn('10')).load('10')
  expect(held.data).toMatchObject({ title: 'Newer', ticketState: STATE.inProgress })
})

test('work on a ticket that the user may no longer see says why, and can be given up', async () => {
  const record = { ...ticket, id: '12', ticketState: STATE.inProgress }
  answers['ticket/detail'] = record
  await (await workOn('12')).load('12')
  connect(false)
  await (await workOn('12')).submit('12')
  answers['ticket/detail'] = new Error('Not yours.')
  connect(true)
  await ticketSync.syncTicket('12')
  expect(ticketSync.state.get().tasks.get('12')?.refusals).toMatchObject([{ reason: 'Not yours.' }])
  expect(countFailed(ticketSync.state.get())).toBeGreaterThan(0)
  await ticketSync.giveUp('12')
  connect(false)
  expect((await (await workOn('12')).load('12')).code).not.toBe('0')
})

test('what one customer left unsent is not told under the next', async () => {
  await download()
  await (await workOn('7')).submit('7')
  await ticketSync.start()
  expect(ticketSync.state.get().tasks.size).toBeGreaterThan(0)
  await claimOfflineWork({ userId: 7, customerId: 4 })
  expect(ticketSync.state.get().tasks.size).toBe(0)
})
