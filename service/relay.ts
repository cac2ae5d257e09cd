import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import type { Answer, Call } from './hosts'

export type Ask = (call: Call) => Promise<Answer | null>

// These belong to the way between the browser and this server, or name the page that asks.
const OWN_HEADERS = [
  'host',
  'connection',
  'keep-alive',
  'transfer-encoding',
  'content-length',
  'accept-encoding',
  'origin',
  'referer',
  'cookie',
  'user-agent',
]
const OWN_FAMILY = /^(sec|x-relay|x-forwarded)-/
const KEPT_ANSWER = ['content-type', 'content-disposition', 'etag', 'last-modified']
const NAMES = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/

/** Only this server's own pages come through: no other web page may reach the hosts behind it. */
export function isOwnPage({ headers }: FastifyRequest): boolean {
  if (!NAMES.test(headers.host ?? '')) return false
  const site = headers['sec-fetch-site']
  if (site) return site === 'same-origin' || site === 'none'
  return !headers.origin || new URL(headers.origin).host === headers.host
}

function sentHeaders({ headers }: FastifyRequest): Record<string, string> {
  const kept = Object.entries(headers).filter(
    ([name]) => !OWN_HEADERS.includes(name) && !OWN_FAMILY.test(name),
  )
  for (const name of ['cookie', 'user-agent']) {
    const value = headers[`x-relay-${name}`]
    if (value !== undefined) kept.push([name, value])
  }
  return Object.fromEntries(kept.map(([name, value]) => [name, String(value)]))
}

export function sendAnswer(reply: FastifyReply, answer: Answer): FastifyReply {
  const { status, headers, body, breaksOff } = answer
  for (const name of KEPT_ANSWER) {
    if (headers[name] !== undefined) reply.header(name, headers[name])
  }
  if (breaksOff) {
    reply.hijack()
    reply.raw.writeHead(status, { 'content-length': body.length })
    reply.raw.write(body.subarray(0, body.length / 2), () => reply.raw.destroy())
    return reply
  }
  return reply.code(status).send(body)
}

const parseAddress = (text: string): URL | null => {
  const url = URL.canParse(text) ? new URL(text) : null
  return url && /^https?:$/.test(url.protocol) ? url : null
}

/** A page may neither send nor read some headers: the relay carries them under other names. */
export function addRelay(server: FastifyInstance, ask: Ask): void {
  server.all('/-/relay', async (request, reply) => {
    const address = decodeURIComponent(String(request.headers['x-relay-url'] ?? ''))
    if (!parseAddress(address))
      return reply.code(400).send('The header "x-relay-url" names no address.')
    const { method, body } = request
    const answer = await ask({
      method,
      url: address,
      headers: sentHeaders(request),
      body: Buffer.isBuffer(body) ? body : undefined,
    })
    if (!answer) return reply.code(502).header('x-relay-failed', '1').send()
    const cookies = [answer.headers['set-cookie'] ?? []].flat()
    if (cookies.length > 0) reply.header('x-relay-set-cookie', cookies.join(', '))
    return sendAnswer(reply, answer)
  })
}

const UNKNOWN_PAGE =
  'This page lies on a host that is not served here. "--forward https://host" adds one.'

/** Web pages that the app shows in a frame. */
export function addPages(server: FastifyInstance, ask: Ask): void {
  // Under an address that ends like its own, a page finds what lies beside it.
  server.get<{ Querystring: { url?: string } }>('/-/page', ({ query }, reply) => {
    const url = parseAddress(query.url ?? '')
    if (!url) return reply.code(400).send('The parameter "url" names no address.')
    const scheme = url.protocol.slice(0, -1)
    return reply.redirect(`/-/page/${scheme}/${url.host}${url.pathname}${url.search}`)
  })

  server.get('/-/page/*', async (request, reply) => {
    const [, scheme, rest] = /^\/-\/page\/(https?)\/(.+)$/.exec(request.url) ?? []
    const address = parseAddress(`${scheme}://${rest}`)
    const headers = { 'accept-language': request.headers['accept-language'] ?? '' }
    const answer = address && (await ask({ method: 'GET', url: address.href, headers }))
    if (!answer) return reply.code(502).send(UNKNOWN_PAGE)
    // A foreign page must not reach what the app keeps under this origin.
    if (answer.isForeign)
      reply.header('content-security-policy', 'sandbox allow-scripts allow-forms')
    return sendAnswer(reply, answer)
  })
}
