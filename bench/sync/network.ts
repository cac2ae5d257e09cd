import { testReply } from '@/app/core/net/testReply'
import type { HttpReply, HttpRequest } from '@/platform/http'
import { testDisk } from '@/platform/testDisk'
import type { seededRandom } from '@/service/estate/random'

type Take = (path: string, body: never) => object
type Random = ReturnType<typeof seededRandom>

/** What befalls a request. "late" reaches the service when the app has given it up already. */
const FATES = ['good', 'slow', 'lost', 'unanswered', 'late', 'busy', 'broken', 'portal'] as const

let life = 0

/** A dead app hears no answer and no timer any more, but what it has sent goes on. */
export const killApp = () => void (life += 1)

const ofThisLife = (work: () => void) => {
  const asker = life
  return () => void (asker === life && work())
}

/** In ms; they have to overlap with the answers. */
const STATEMENT_TIME = 150

/** The time of the world goes on without an app. */
let later = (_seconds: number, _happen: () => void) => {}

/** From now on, the timers of an app end with it, and each statement of its store takes a while. */
export function watchTimers() {
  const start = setTimeout
  later = (seconds, happen) => void start(happen, seconds * 1000)
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation((work, time) => start(ofThisLife(work as () => void), time))
  testDisk.slowDown(() => new Promise(resolve => start(resolve, STATEMENT_TIME)))
}

/** The way between the app and the service. */
export function createNetwork(random: Random, take: Take) {
  const network = {
    isGood: false,
    isConnected: true,
    /** Requests that will reach the service, and have not yet. */
    underWay: 0,
    send: ({ url, body }: HttpRequest) =>
      new Promise<HttpReply>((resolve, reject) => {
        if (testDisk.isAppKilled()) return
        const path = url.split('/rest/')[1] ?? new URL(url).pathname
        const arrive = () => {
          network.underWay -= 1
          return take(path, JSON.parse(body ?? 'null') as never)
        }
        const fail = ofThisLife(() => reject(new Error('Network request failed')))
        const hear = ofThisLife(() =>
          network.isConnected ? resolve(testReply(...heard!)) : fail(),
        )
        let heard: Parameters<typeof testReply> | undefined
        const answer = (...reply: Parameters<typeof testReply>) => {
          heard = reply
          hear()
        }

        const fate = network.isGood || random.next() < 0.5 ? 'good' : random.pick(FATES)
        const seconds = fate === 'slow' ? random.between(5, 60) : random.next()
        if (!network.isConnected || fate === 'lost') return later(seconds, fail)
        if (fate === 'busy') return later(seconds, () => answer({ code: 'E0009', msg: 'Busy' }))
        if (fate === 'broken') return later(seconds, () => answer('<html>', 502))
        if (fate === 'portal') return later(seconds, () => answer('<html>Log in!</html>'))
        network.underWay += 1
        if (fate === 'late') {
          later(seconds, fail)
          return later(seconds + random.between(1, 20), arrive)
        }
        later(seconds, () => {
          const reply = JSON.stringify(arrive())
          later(random.next(), () => (fate === 'unanswered' ? fail() : answer(reply)))
        })
      }),
  }
  return network
}
