import { beginSession } from '@/app/core/session/sessionEpoch'
import { createLogbookSync, logbookSync } from '@/app/offline/logbookSync'
import { countUnsentWork } from '@/app/offline/offlineWork'
import { ticketCache } from '@/app/offline/ticketCache'
import { SYNC_STATUS } from '@/app/offline/upload/ticketSync'
import { createWorkOrderSync, workOrderSync } from '@/app/offline/workOrderSync'
import { http } from '@/platform/http'
import { testDisk } from '@/platform/testDisk'
import { uploadForm } from '@/platform/upload'
import { seededRandom } from '@/service/estate/random'
import { orderRecord } from '@/service/estate/workOrder'
import { add, NONE, type Losses } from '../losses'
import { createNetwork } from '../network'
import { createPhone, spend } from '../phone'
import { createCloud } from './cloud'
import { judge } from './losses'
import { createWorker } from './worker'

const DAY = '2027-03-01'
const START = Date.parse(`${DAY}T08:00:00`)
const LOGBOOK = '4'

/** The engines as they are when the app has just started, in the places where the screens find them. */
function startEngines() {
  // What the last run of the app remembers of its requests is gone.
  beginSession()
  Object.assign(workOrderSync, createWorkOrderSync())
  Object.assign(logbookSync, createLogbookSync())
  const engines = [workOrderSync, logbookSync]
  const start = () => engines.forEach(engine => void engine.start())
  start()
  return { engines, start }
}

/**
 * A day on older work orders and a logbook ticket, with a bad network: the app sends meanwhile, and is
 * ended at any step. Then the network is good, and all of it has to have arrived once.
 */
export async function runOlderDay(seed: number): Promise<Losses> {
  const random = seededRandom(seed)
  const happens = (chance: number) => random.next() < chance
  jest.setSystemTime(START)
  const began = performance.now()
  const cloud = createCloud(() => START + performance.now() - began)
  const network = createNetwork(random, cloud.answer)
  jest.mocked(http).mockImplementation(network.send)
  jest.mocked(uploadForm).mockImplementation(async ({ parts }) => {
    const key = parts.flatMap(part => ('file' in part ? part.file.fileName : []))[0]!
    const url = `https://cloud.example/qoxapi/api/images/upload/${key}`
    const reply = await network.send({ url, method: 'post', headers: {}, body: '{}' })
    return { status: reply.status, text: await reply.text() }
  })
  const phone = await createPhone(network, startEngines)
  phone.connect(false)

  const workers = [...cloud.orders.keys(), LOGBOOK].map(id => createWorker(random, id))
  const orders = [...cloud.orders.values()].map(order => structuredClone(orderRecord(order)))
  await spend(ticketCache.cacheDownloadTickets(DAY, orders as never))
  await spend(
    ticketCache.cacheDownloadServiceTickets(DAY, [structuredClone(cloud.logbook) as never]),
  )
  await spend(ticketCache.cacheServiceTicketModify(LOGBOOK, 1))

  async function judgeAll(isOver: boolean): Promise<Losses> {
    // What is kept while the queue is read may be missing there.
    const free = workers.filter(one => isOver || !one.isBusy())
    const rows = await spend(ticketCache.getUnSyncTickets())
    const serviceRows = await spend(ticketCache.getUnSyncServiceTickets())
    const queued = [...rows, ...serviceRows]
    const losses = free
      // Until then, only what the app takes for sent has to be there.
      .filter(one => isOver || !queued.some(row => row.ticket_id === one.id))
      .map(one => {
        const { state } = one.id === LOGBOOK ? logbookSync : workOrderSync
        return judge(cloud, one, queued, state.get())
      })
      .reduce(add, NONE)
    return isOver ? losses : { ...NONE, falselyReported: losses.lost }
  }

  let found = NONE
  for (let step = random.between(10, 60); step > 0; step -= 1) {
    if (happens(0.2)) phone.connect(!network.isConnected)
    if (happens(0.3)) phone.app.start()
    if (happens(0.15)) testDisk.killAppAfter(random.between(0, 80))
    if (happens(0.1)) cloud.interfere(random.pick(['1', '2', '3']))
    // A main item travels whole: what is entered elsewhere while it is on its way has to lose.
    const isQuiet = network.underWay === 0 && !workers[2]!.isBusy()
    if (happens(0.3) && isQuiet && !workOrderSync.state.get().isRunning)
      cloud.enterElsewhere(random.between(0, 3), `elsewhere-${step}`)
    void random.pick(workers).act()
    await phone.wait(random.between(0, 15))
    if (await phone.restartKilledApp()) workers.forEach(({ startAgain }) => startAgain())
    found = add(found, await judgeAll(false))
  }

  network.isGood = true
  phone.connect(true)
  // The last page answers, and requests that nobody waits for any more arrive.
  await phone.wait(60)
  for (let round = 0; round < 10 && (await spend(countUnsentWork())) > 0; round += 1) {
    phone.app.start()
    await phone.wait(60)
    for (const engine of phone.app.engines)
      for (const [ticketId, { status }] of engine.state.get().tasks)
        if (status === SYNC_STATUS.changed) void engine.syncTicket(ticketId, true)
    await phone.wait(30)
  }
  return add(found, await judgeAll(true))
}
