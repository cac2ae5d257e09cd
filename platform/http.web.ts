import type { HttpReply, HttpRequest } from './http'

export type { HttpReply, HttpRequest }
export const NETWORK_FAILURE = 'Network request failed'

/** The path under which the page's own server passes requests on to the hosts that it knows. */
const RELAY_PATH = '/-/relay'

// A page may neither send these nor read "set-cookie", so they travel under other names.
const RENAMED = ['cookie', 'user-agent']

function relayHeaders(url: string, headers: Readonly<Record<string, string>>) {
  const sent: Record<string, string> = { 'x-relay-url': encodeURIComponent(url) }
  for (const [name, value] of Object.entries(headers)) {
    const renamed = RENAMED.includes(name.toLowerCase())
    sent[renamed ? `x-relay-${name.toLowerCase()}` : name] = value
  }
  return sent
}

/** Asks a host by way of the page's own server. */
export async function relay(request: HttpRequest): Promise<Response> {
  const { url, method, headers = {}, body } = request
  let reply: Response
  try {
    reply = await fetch(RELAY_PATH, {
      method: method.toUpperCase(),
      headers: relayHeaders(url, headers),
      body,
      cache: 'no-store',
    })
  } catch (cause) {
    throw new Error(NETWORK_FAILURE, { cause })
  }
  // The relay was reached, but not the host behind it.
  if (reply.headers.has('x-relay-failed')) throw new Error(NETWORK_FAILURE)
  return reply
}

export async function http(request: HttpRequest): Promise<HttpReply> {
  const reply = await relay(request)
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
