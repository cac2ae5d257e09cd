// The stocktaking's client of an older API. Nothing installs or calls it, as it lacks all that guards our
// own client: a lost answer is not looked up, an ended session leads to no login, and a late answer
// reaches the next user.
import { isRecord } from '@/app/core/common/json'
import { HEADERDEVICEID } from '@/app/core/net/networkClient'
import { jsonHeaders } from '@/app/core/net/requestHeaders'
import { getUriHmac } from '@/app/core/net/signature'
import { appInfo } from '@/app/core/session/appInfo'
import { secureStore } from '@/app/core/session/secureStore'
import { isServiceAddress } from '@/app/media/cache/authHeaders'
import { osName } from '@/platform/deviceInfo'
import { http, type HttpReply } from '@/platform/http'
import { settings } from '@/platform/settings'

const TOKENHEADER = 'quarn-token'

let baseUri = settings.legacyApiUri

/** Ends in "/api/". The first request replaces the one of the settings by the build's own. */
export const getBaseUri = (): string => baseUri

export function getMethodUri(path: string, userName: string): string {
  const version = appInfo.get()?.versionName ?? ''
  const user = encodeURIComponent(userName)
  return `${baseUri}${path}?platform=${osName}&version=${version}&username=${user}`
}

/** The session goes to no host but the one that gave it. */
export async function legacyHeaders(url: string): Promise<Record<string, string>> {
  const token = isServiceAddress(url) && (await secureStore.getToken())
  return {
    ...(token && { [TOKENHEADER]: token }),
    [HEADERDEVICEID]: await secureStore.getDeviceId(),
  }
}

export type LegacyRequest = {
  /** A path below the base address, without a "/" before it. */
  readonly url: string
  readonly body?: Readonly<Record<string, unknown>>
  /** Sends the `SAMLResponse` of the body alone, as a form of this type. */
  readonly contenttype?: string
}

async function readReply({ status, text }: HttpReply): Promise<unknown> {
  if (status === 204) return { Result: true, Error: '0' }
  if ([401, 403, 404].includes(status)) return { Result: false, Error: String(status) }
  if (status >= 500) return { Result: false, Error: '503' }
  return JSON.parse(await text())
}

/** Without a session, the reply is that to a login. */
function resultOf(reply: unknown, hasSession: boolean): unknown {
  const { Result, Error: code } = isRecord(reply) ? reply : {}
  if (hasSession ? code === '0' : isRecord(Result) && Result.Token) return reply
  if (!hasSession && (Result === true || code === '0')) return Result
  throw reply
}

/** Rejects with the service's reply, or with an error when there was none. */
export async function sendLegacy(request: LegacyRequest): Promise<unknown> {
  const { body, contenttype } = request
  const prod = appInfo.get()?.prod
  // The build names the host alone, or the whole address.
  if (prod) baseUri = prod.replace(/(\/api)?\/?$/, '/api/')
  const url = getMethodUri(request.url, (await secureStore.getName()) ?? '')
  const session = await legacyHeaders(url)
  const method = body ? 'post' : 'get'
  const json = body && JSON.stringify(body)
  const form = contenttype && `SAMLResponse=${encodeURIComponent(String(body?.SAMLResponse))}`
  const timestamp = Date.now()
  const headers = {
    ...jsonHeaders(),
    ...(contenttype && { 'Content-Type': contenttype }),
    ...session,
    timestamp: String(timestamp),
    hmac: getUriHmac(url, timestamp, method, json),
  }
  const reply = await http({ url, method, headers, body: form || json })
  return resultOf(await readReply(reply), TOKENHEADER in session)
}
