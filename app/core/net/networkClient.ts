import { osName, osVersion } from '@/platform/deviceInfo'
import { http, NETWORK_FAILURE, type HttpReply } from '@/platform/http'
import { currentHost, setStoredHost } from '@/app/core/common/hosts'
import { isRecord, parseJson } from '@/app/core/common/json'
import { appInfo } from '@/app/core/session/appInfo'
import { secureStore } from '@/app/core/session/secureStore'
import type { CurrentCustomer } from '@/app/core/session/secureStoreCustomer'
import { customerHeaders, jsonHeaders } from './requestHeaders'
import { sessionEpoch, tellSessionEnded } from '@/app/core/session/sessionEpoch'
import { logExchange } from './requestLog'
import { calcSignature, getUriHmac } from './signature'
import { reportWhenSlow } from './slowReport'
import { unwrapReply } from './unwrapReply'

export const TOKENHEADER = 'cookie'
export const JWTTOKENHEADER = 'Authorization'
export const HEADERDEVICEID = 'quarn-deviceid'
export const HEADERCUSTOMERID = 'CurrentCustomerId'

/** How far a feature's request is, as its slice keeps it. */
export const RequestStatus = {
  initial: 'initial',
  loading: 'loading',
  success: 'success',
  error: 'error',
} as const

export type ApiRequest = {
  /** A path under the server host, beginning with "/". */
  readonly url: string
  readonly verb: 'get' | 'post'
  readonly body?: unknown
  /** Who asks, where that is no longer who works on this phone now. */
  readonly session?: Promise<CallerSession>
}

type CallerSession = {
  readonly token: string | null
  readonly deviceId: string
  readonly customer: CurrentCustomer | null
}

/** A session must not travel to the production host because the phone's own host was read late. */
const hostIsKnown = new Promise<void>(resolve => {
  secureStore.getOssBucket(host => {
    setStoredHost(host)
    resolve()
  })
})

const REFUSALS = [401, 403, 404, 500]

/** Who asks now: the session, the device, and the customer that the answer is about. */
export async function callerSession(): Promise<CallerSession> {
  const [token, deviceId, customer] = await Promise.all([
    secureStore.getToken(),
    secureStore.getDeviceId(),
    secureStore.getCustomer(),
  ])
  return { token, deviceId, customer }
}

function callerHeaders({ token, deviceId, customer }: CallerSession): Record<string, string> {
  return {
    ...customerHeaders(customer?.Id, customer?.TenantId),
    'User-Agent': `Corvane/${appInfo.get()?.versionName ?? ''} ${osName}/${osVersion}`,
    // Where the login set several cookies, a comma joins them after the session's age.
    ...(token && { [TOKENHEADER]: token.replace('1800,', '1800; ') }),
    [HEADERDEVICEID]: deviceId,
  }
}

async function readBody(reply: HttpReply, url: string): Promise<unknown> {
  // A proxy on the way answers with a page of its own, and so does the login of a guest network.
  const body = parseJson(await reply.text())
  const refusal = { Result: false, Error: String(reply.status), response: body ?? null, url }
  if (REFUSALS.includes(reply.status)) return refusal
  if (body !== undefined) return body
  // What the user reads is that the service is out of order, or out of reach.
  if (reply.status > 500) return { ...refusal, Error: '503' }
  throw new Error(NETWORK_FAILURE)
}

/** What something on the way says can look like the service's own words: the status remains. */
const withStatus = (failure: unknown, httpStatus: number) =>
  httpStatus < 300
    ? failure
    : { ...(isRecord(failure) ? failure : { response: failure }), httpStatus }

/**
 * Sends one request and answers its result without the envelope. Rejects with the service's reply,
 * or with an error when there was none.
 */
export async function defaultFetch<T = unknown>(request: ApiRequest): Promise<T> {
  await hostIsKnown
  const host = currentHost()
  const url = host + request.url
  const body = request.body === undefined ? undefined : JSON.stringify(request.body)
  const caller = callerHeaders(await (request.session ?? callerSession()))
  const timestamp = Date.now()
  const headers = {
    ...jsonHeaders(),
    ...caller,
    timestamp: String(timestamp),
    hmac: getUriHmac(url, timestamp, request.verb, body),
    'X-Signature': calcSignature(url, body),
  }

  const epoch = sessionEpoch()
  const reply = await reportWhenSlow(host, url, () =>
    http({ url, method: request.verb, headers, body }),
  )
  if (reply.status === 204) return true as T

  if (reply.status === 401 && caller[TOKENHEADER] && !request.session) tellSessionEnded(epoch)
  const answer = await readBody(reply, url)
  logExchange({ url, headers, body: request.body, reply: answer })
  const outcome = unwrapReply(reply.status, answer, reply.header('Set-Cookie'))
  if ('failure' in outcome) throw withStatus(outcome.failure, reply.status)
  return outcome.result as T
}
