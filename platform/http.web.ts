import type { HttpReply, HttpRequest } from './http'
import { NETWORK_FAILURE } from './networkFailure'

export type { HttpReply, HttpRequest }
export { NETWORK_FAILURE }

/** The path under which the page's own server passes requests on to the hosts that it knows. */
export const RELAY_PATH = '/-/relay'

/** The relay was reached, but not the host behind it. */
export const RELAY_FAILED = 'x-relay-failed'

// A page may neither send these nor read "set-cookie", so they travel under other names.
const RENAMED = ['cookie', 'user-agent']

/** Tells the relay where the request goes. */
export function relayHeaders(url: string, headers: Readonly<Record<string, string>>) {
  const sent: Record<string, string> = { 'x-relay-url': encodeURIComponent(url) }
  for (const [name, value] of Object.entries(headers)) {
    const renamed = RENAMED.includes(name.toLowerCase())
    sent[renamed ? `x-relay-${name.toLowerCase()}` : name] = value
  }
  return sent
}

/** Asks a host by way of the page's own server. */
export async function relay(
  request: HttpRequest & { readonly signal?: AbortSignal },
): Promise<Response> {
  const { url, method, headers = {}, body, signal } = request
  let reply: Response
  try {
    reply = await fetch(RELAY_PATH, {
      method: method.toUpperCase(),
      headers: relayHeaders(url, headers),
      body,
      cache: 'no-store',
      signal,
    })
  } catch (cause) {
    throw new Error(NETWORK_FAILURE, { cause })
  }
  if (reply.headers.has(RELAY_FAILED)) throw new Error(NETWORK_FAILURE)
  return reply
}

/** As on phones: a browser would wait for ever. */
const PATIENCE = 120_000

export async function http(request: HttpRequest): Promise<HttpReply> {
  const reply = await relay({ ...request, signal: AbortSignal.timeout(PATIENCE) })
  return {
    status: reply.status,
    header: name =>
      reply.headers.get(name.toLowerCase() === 'set-cookie' ? 'x-relay-set-cookie' : name),
    text: () =>
      reply.text().catch(cause => {
        throw new Error(NETWORK_FAILURE, { cause })
      }),
  }
}
