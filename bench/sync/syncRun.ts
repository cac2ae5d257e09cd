import dayjs from 'dayjs'
import { countUnsentWork } from '@/app/offline/offlineWork'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import { SYNC_STATUS } from '@/app/offline/upload/ticketSync'
import { STATE } from '@/modules/ticket-kit/records/codes'
import { http } from '@/platform/http'
import { testDisk } from '@/platform/testDisk'
import { seededRandom } from '@/service/estate/random'
import { COLLEAGUE, createCloud, type CloudTicket } from './cloud'
import { createElectrician } from './electrician'
import { add, judge, NONE, type Losses } from './losses'
import { createNetwork } from './network'
import { createPhone, spend, startTicketTab } from './phone'

const DAY = '2027-03-01'
const START = Date.parse(`${DAY}T08:00:00`)
const HOUR = 3_600_000

const newTicket = (id: string): CloudTicket => ({
  id,
  ticketState: STATE.toDo,
  startTime: `${DAY} 08:00:00`,
  endTime: `${DAY} 18:00:00`,
  ticketLogs: [],
  ticketOperateLogs: [{ ...COLLEAGUE, operationType: 10, createTime: '2027-02-28 12:00:00' }],
  taken: [],
})

/** The service's clock goes right, whatever is done to the phone's. */
function startClock(): () => string {
  const since = performance.now()
  return () => dayjs(START + performance.now() - since).format('YYYY-MM-DD HH:mm:ss')
}

/**
 * A day with a bad network: somebody works on downloaded tickets while the app sends, is ended at any
 * step, and has its clock set. Then the network is good, and all of it has to have arrived once.
 */
export async function runDay(seed: number): Promise<Losses> {
  const random = seededRandom(seed)
  const happens = (chance: number) => random.next() < chance
  jest.setSystemTime(START)
  const cloud = createCloud(startClock(), happens(0.3))
  const network = createNetwork(random, cloud.answer)
  jest.mocked(http).mockImplementation(network.send)
  const phone = await createPhone(network, startTicketTab)
  phone.connect(false)

  const people = ['1', '2', '3'].map(id => createElectrician(random, id, `log${id}`))
  people.forEach(({ ticketId }) => cloud.tickets.set(ticketId, newTicket(ticketId)))
  const day = structuredClone([...cloud.tickets.values()])
  await spend(ticketCacheAsync.cacheDownloadTickets(DAY, day))

  async function judgeAll(isOver: boolean): Promise<Losses> {
    const queued = await spend(ticketCacheAsync.getUnSyncTickets())
    const sync = phone.app.sync.state.get()
    const losses = people
      // Until then, only what the app takes for sent has to be there.
      .filter(
        one => isOver || !(one.isBusy() || queued.some(row => row.ticket_id === one.ticketId)),
      )
      .map(one => judge(one, cloud.tickets.get(one.ticketId)!, queued, sync))
      .reduce(add, NONE)
    return isOver ? losses : { ...NONE, falselyReported: losses.lost }
  }

  let found = NONE
  for (let step = random.between(10, 60); step > 0; step -= 1) {
    if (happens(0.2)) phone.connect(!network.isConnected)
    if (happens(0.3)) void phone.app.sync.start()
    if (happens(0.15)) testDisk.killAppAfter(random.between(0, 80))
    if (happens(0.05)) jest.setSystemTime(Date.now() + random.between(-5, 5) * HOUR)
    if (happens(0.1)) cloud.interfere(random.pick(people).ticketId)
    void random.pick(people).act(phone.app.workOn)
    await phone.wait(random.between(0, 15))
    if (await phone.restartKilledApp()) people.forEach(({ startAgain }) => startAgain())
    found = add(found, await judgeAll(false))
  }

  network.isGood = true
  phone.connect(true)
  // The last page answers, and requests that nobody waits for any more arrive.
  await phone.wait(60)
  const { sync } = phone.app
  for (let round = 0; round < 10 && (await spend(countUnsentWork())) > 0; round += 1) {
    void sync.start()
    await phone.wait(60)
    for (const [ticketId, { status }] of sync.state.get().tasks)
      if (status === SYNC_STATUS.changed) void sync.syncTicket(ticketId, true)
    await phone.wait(30)
  }
  return add(found, await judgeAll(true))
}
