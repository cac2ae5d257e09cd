import dayjs from 'dayjs'
import { closeDatabase } from '@/app/tickets/data/offline/offlineDatabase'
import { claimOfflineWork, countUnsentWork } from '@/app/tickets/data/offline/offlineWork'
import { ticketCacheAsync } from '@/app/tickets/data/offline/ticketCacheAsync'
import { SYNC_STATUS } from '@/app/tickets/data/offline/upload/ticketSync'
import { STATE } from '@/modules/ticket-kit/records/codes'
import { createSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { createOfflineWork } from '@/modules/abnormal-ticket/work/offlineWork'
import { http } from '@/platform/http'
import { testDisk } from '@/platform/testDisk'
import { seededRandom } from '@/service/estate/random'
import { COLLEAGUE, createCloud, type CloudTicket } from './cloud'
import { createElectrician } from './electrician'
import { add, judge, NONE, type Losses } from './losses'
import { createNetwork, killApp } from './network'

const DAY = '2027-03-01'
const START = Date.parse(`${DAY}T08:00:00`)

const newTicket = (id: string): CloudTicket => ({
  id,
  ticketState: STATE.toDo,
  startTime: `${DAY} 08:00:00`,
  endTime: `${DAY} 18:00:00`,
  ticketLogs: [],
  ticketOperateLogs: [{ ...COLLEAGUE, operationType: 10, createTime: '2027-02-28 12:00:00' }],
  taken: [],
})

/**
 * A day with a bad network: somebody works on downloaded tickets while the app sends, is ended at any
 * step, and has its clock set. Then the network is good, and all of it has to have arrived once.
 */
export async function runDay(
  seed: number,
  setConnected: (isConnected: boolean) => void,
): Promise<Losses> {
  const random = seededRandom(seed)
  jest.setSystemTime(START)
  const born = performance.now()
  const timeText = () => dayjs(START + performance.now() - born).format('YYYY-MM-DD HH:mm:ss')
  const cloud = createCloud(timeText, random.next() < 0.3)
  const network = createNetwork(random, cloud.answer)
  jest.mocked(http).mockImplementation(network.send)

  const connect = (isConnected: boolean) => {
    network.isConnected = isConnected
    setConnected(isConnected)
  }
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second += 1) {
      await jest.advanceTimersByTimeAsync(1000)
      network.tick()
    }
    await jest.advanceTimersByTimeAsync(0)
  }

  async function startApp() {
    await claimOfflineWork({ userId: 7, customerId: 3 })
    const sync = createSync()
    void sync.start()
    return { sync, work: createOfflineWork(() => void sync.start()) }
  }
  async function restartAfterKill() {
    killApp()
    await pass(0)
    await closeDatabase()
    return startApp()
  }

  await closeDatabase()
  testDisk.insert()
  const people = ['1', '2', '3'].map(id => createElectrician(random, id, `log${id}`))
  people.forEach(({ ticketId }) => cloud.tickets.set(ticketId, newTicket(ticketId)))
  connect(false)
  let app = await startApp()
  await ticketCacheAsync.cacheDownloadTickets(DAY, structuredClone([...cloud.tickets.values()]))

  /** What the app takes for sent has to be there, at any moment. */
  async function findFalseReports(): Promise<Losses> {
    const queued = await ticketCacheAsync.getUnSyncTickets()
    const sent = people.filter(({ ticketId }) => !queued.some(row => row.ticket_id === ticketId))
    const losses = sent.map(one =>
      judge(one, cloud.tickets.get(one.ticketId)!, [], app.sync.state.get()),
    )
    return { ...NONE, falselyReported: losses.reduce((sum, { lost }) => sum + lost, 0) }
  }

  let early = NONE
  const steps = random.between(10, 60)
  for (let step = 0; step < steps; step += 1) {
    if (random.next() < 0.2) connect(!network.isConnected)
    if (network.isConnected && random.next() < 0.3) void app.sync.start()
    if (random.next() < 0.15) testDisk.killAppAfter(random.between(0, 80))
    if (random.next() < 0.05) jest.setSystemTime(Date.now() - random.between(-5, 5) * 3_600_000)
    if (random.next() < 0.1) cloud.interfere(random.pick(people).ticketId)
    await random.pick(people).act(app.work)
    await pass(random.between(0, 15))
    if (testDisk.restartApp()) app = await restartAfterKill()
    early = add(early, await findFalseReports())
  }

  network.isGood = true
  connect(true)
  for (let round = 0; round < 10; round += 1) {
    void app.sync.start()
    await pass(60)
    const { tasks } = app.sync.state.get()
    const changed = [...tasks].filter(([, { status }]) => status === SYNC_STATUS.changed)
    if (tasks.size === 0 && (await countUnsentWork()) === 0) break
    for (const [ticketId] of changed) void app.sync.syncTicket(ticketId, true)
    await pass(30)
  }
  const queued = await ticketCacheAsync.getUnSyncTickets()
  return people
    .map(one => judge(one, cloud.tickets.get(one.ticketId)!, queued, app.sync.state.get()))
    .reduce(add, early)
}
