import type { Answer, Call } from './hosts'

/** What befalls the next requests to one address. */
export type Disturbance = {
  /** Any part of the address. */
  readonly address: string
  /** How many requests it befalls; without it, one. */
  readonly times?: number
  /** Milliseconds before the answer. */
  readonly delay?: number
  /** Answers this in the service's place. */
  readonly status?: number
  readonly body?: unknown
  /** The request gets lost, or the answer to work that was done, or the second half of that. */
  readonly lost?: 'request' | 'answer' | 'half'
}

/** A request as it came in, without its secrets. */
type Received = {
  readonly method: string
  readonly host: string
  readonly path: string
  readonly query: Readonly<Record<string, string>>
  readonly headers: Readonly<Record<string, string>>
  readonly body: unknown
}

const SECRET_FIELD = /password|token/i
const KEPT_HEADERS = [
  'accept-language',
  'cookie',
  'generic_field',
  'quarn-deviceid',
  'user-agent',
  'x-tenant',
]

function readBody(body: Buffer | undefined): unknown {
  const text = body?.toString('utf8')
  if (!text) return null
  try {
    return JSON.parse(text, (key, value) => (SECRET_FIELD.test(key) ? '***' : value))
  } catch {
    return `${text.length} characters`
  }
}

function describe({ method, url, headers, body }: Call): Received {
  const { host, pathname, searchParams } = new URL(url)
  const kept = KEPT_HEADERS.flatMap(name => {
    const value = headers[name]
    return value === undefined ? [] : [[name, name === 'cookie' ? '***' : value]]
  })
  return {
    method,
    host,
    path: pathname,
    query: Object.fromEntries(searchParams),
    headers: Object.fromEntries(kept),
    body: readBody(body),
  }
}

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))

/** Stands between the app and the hosts during tests. */
export function createControls() {
  const received: Received[] = []
  let waiting: { disturbance: Disturbance; left: number }[] = []

  const nextFor = (url: string): Disturbance | undefined => {
    const found = waiting.find(({ disturbance }) => url.includes(disturbance.address))
    if (!found) return undefined
    found.left -= 1
    if (found.left === 0) waiting = waiting.filter(entry => entry !== found)
    return found.disturbance
  }

  return {
    received,
    disturb: (disturbance: Disturbance) =>
      void waiting.push({ disturbance, left: disturbance.times ?? 1 }),
    clear() {
      received.length = 0
      waiting = []
    },
    async pass(call: Call, ask: () => Promise<Answer | null>): Promise<Answer | null> {
      received.push(describe(call))
      const { delay, status, body, lost } = nextFor(call.url) ?? {}
      if (delay) await wait(delay)
      if (lost === 'request') return null
      if (status) {
        const headers = { 'content-type': 'application/json' }
        return { status, headers, body: Buffer.from(JSON.stringify(body ?? {})) }
      }
      const answer = await ask()
      if (lost === 'half') return answer && { ...answer, breaksOff: true }
      return lost ? null : answer
    },
  }
}
