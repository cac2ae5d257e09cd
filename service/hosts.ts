import type { FastifyInstance } from 'fastify'
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Settings } from '@/platform/settings'
import { createCloud } from './cloud'
import type { Estate } from './estate/estate'
import { createMap } from './map'
import { createPages } from './pages/pages'

export type Call = {
  readonly method: string
  readonly url: string
  readonly headers: Readonly<Record<string, string>>
  readonly body?: Buffer
}

export type Answer = {
  readonly status: number
  readonly headers: Readonly<Record<string, string | string[] | undefined>>
  readonly body: Buffer
  /** It comes from a real host, and not from this service. */
  readonly isForeign?: boolean
  /** The connection is lost on the way, after half of the body. */
  readonly breaksOff?: boolean
}

/** The settings that the app is built with. */
function readSettings(): Settings {
  const files = ['settings.local.json', 'settings.example.json']
  const file = files.map(name => join(__dirname, '..', name)).find(existsSync)
  return JSON.parse(readFileSync(file!, 'utf8'))
}

/** Every host that the settings name is answered here, under its own name. */
function localHosts(settings: Settings, cloud: FastifyInstance): Map<string, FastifyInstance> {
  const { productionHost, passwordKeyTable, staticHosts, mapHost } = settings
  const pages = createPages()
  return new Map([
    [new URL(productionHost).host, cloud],
    ...passwordKeyTable.entries.map(({ host }) => [host, cloud] as const),
    [staticHosts.production, pages],
    [staticHosts.support, pages],
    [new URL(mapHost).host, createMap()],
  ])
}

const MAX_REDIRECTS = 5

async function forward(
  call: Call,
  isKnown: (url: URL) => boolean,
  hop = 0,
): Promise<Answer | null> {
  const { url, method, headers, body } = call
  const reply = await fetch(url, {
    method,
    headers,
    body: body && new Uint8Array(body),
    redirect: 'manual',
  })
  const target = reply.headers.get('location')
  if (target && reply.status >= 300 && reply.status < 400) {
    const next = new URL(target, url)
    if (!isKnown(next) || hop === MAX_REDIRECTS) return null
    return forward({ url: next.href, method: 'GET', headers }, isKnown, hop + 1)
  }
  return {
    status: reply.status,
    headers: { ...Object.fromEntries(reply.headers), 'set-cookie': reply.headers.getSetCookie() },
    body: Buffer.from(await reply.arrayBuffer()),
    isForeign: true,
  }
}

async function askLocally(host: FastifyInstance, call: Call): Promise<Answer> {
  const { host: name, protocol } = new URL(call.url)
  const reply = await host.inject({
    method: call.method as 'GET',
    url: call.url,
    headers: { ...call.headers, host: name, 'x-forwarded-proto': protocol.slice(0, -1) },
    payload: call.body,
  })
  const headers = reply.headers as Answer['headers']
  return { status: reply.statusCode, headers, body: reply.rawPayload }
}

export type Hosts = {
  /** Null where the host is unknown or gives no reply. */
  readonly ask: (call: Call) => Promise<Answer | null>
  /** Asks the cloud service, whatever name the request came in under. */
  readonly askCloud: (call: Call) => Promise<Answer>
  readonly estate: Estate
}

/** `forwards` are real hosts ("https://cloud.example.com"); they go before the local ones. */
export function createHosts(forwards: readonly string[]): Hosts {
  const cloud = createCloud()
  const local = localHosts(readSettings(), cloud.app)
  const origins = new Set(forwards.map(address => new URL(address).origin))
  const isForwarded = (url: URL) => origins.has(url.origin)

  return {
    async ask(call) {
      const url = new URL(call.url)
      if (isForwarded(url)) return forward(call, isForwarded).catch(() => null)
      const host = local.get(url.host)
      return host ? askLocally(host, call) : null
    },
    askCloud: call => askLocally(cloud.app, call),
    estate: cloud.estate,
  }
}
