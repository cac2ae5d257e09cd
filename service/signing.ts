import { createHash, createHmac } from 'node:crypto'

/** A request as it came over the wire: both signatures cover the sent text itself. */
export type SignedRequest = {
  readonly method: string
  /** Scheme, host, path and query. */
  readonly url: string
  readonly headers: Readonly<Record<string, string | string[] | undefined>>
  readonly body: string
}

const CLOCK_TOLERANCE = 5 * 60_000

/** Without a body, the parameters of the query are signed; those reading "null" are not. */
function signedData({ url, body }: SignedRequest): string {
  if (body) return body
  const parameters = [...new URL(url).searchParams].filter(([, value]) => value !== 'null')
  return JSON.stringify(Object.fromEntries(parameters))
}

export function signatureOf(request: SignedRequest): string {
  const { hostname, pathname } = new URL(request.url)
  const message = hostname + pathname + signedData(request)
  return createHmac('sha256', pathname).update(message, 'utf8').digest('hex')
}

export function hmacOf({ url, body }: SignedRequest, timestamp: string): string {
  const start = Math.max(url.indexOf('/api'), 0)
  return createHash('md5')
    .update(url.slice(start) + body + timestamp, 'utf8')
    .digest('hex')
}

/** Says what is wrong with a request's signatures, or answers null. */
export function signingFault(request: SignedRequest, now: number): string | null {
  const { headers } = request
  if (headers['x-signature'] !== signatureOf(request)) {
    return 'The header "X-Signature" does not match this request.'
  }
  // The ticket modules send neither a device id nor the second signature.
  if (!headers['quarn-deviceid'] && !headers.hmac) return null
  const timestamp = String(headers.timestamp)
  if (headers.hmac !== hmacOf(request, timestamp)) {
    return 'The header "hmac" does not match this request.'
  }
  const isFresh = Math.abs(now - Number(timestamp)) <= CLOCK_TOLERANCE
  return isFresh ? null : 'The header "timestamp" is more than five minutes off.'
}
