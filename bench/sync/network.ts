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

/** From now on, the timers of an app end with it. */
export function watchTimers() {
  const start = setTimeout
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation((work, time) => start(ofThisLife(work as () => void), time))
}

/** The way between the app and the service. Nothing happens on it but in `tick`. */
export function createNetwork(random: Random, take: Take) {
  let events: { readonly at: number; readonly happen: () => void }[] = []
  const later = (seconds: number, happen: () => void) =>
    events.push({ at: performance.now() + seconds * 1000, happen })

  const network = {
    isGood: false,
    isConnected: true,
    tick() {
      const due = events.filter(({ at }) => at <= performance.now())
      events = events.filter(event => !due.includes(event))
      due.forEach(({ happen }) => happen())
    },
    send: ({ url, body }: HttpRequest) =>
      new Promise<HttpReply>((resolve, reject) => {
        if (testDisk.isAppKilled()) return
        const path = url.split('/rest/')[1]!
        const arrive = () => take(path, JSON.parse(body!) as never)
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
        if (!network.isConnected || fate === 'lost') return void later(seconds, fail)
        if (fate === 'busy')
          return void later(seconds, () => answer({ code: 'E0009', msg: 'Busy' }))
        if (fate === 'broken') return void later(seconds, () => answer('<html>', 502))
        if (fate === 'portal') return void later(seconds, () => answer('<html>Log in!</html>'))
        if (fate === 'late') {
          later(seconds, fail)
          return void later(seconds + random.between(1, 20), arrive)
        }
        later(seconds, () => {
          const reply = JSON.stringify(arrive())
          later(random.next(), () => (fate === 'unanswered' ? fail() : answer(reply)))
        })
      }),
  }
  return network
}
