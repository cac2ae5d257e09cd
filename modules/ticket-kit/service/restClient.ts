import { http, type HttpReply } from '@/platform/http'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { isRecord } from '@/app/core/common/json'
import { sessionEpoch, tellSessionEnded } from '@/app/core/session/sessionEpoch'
import type { ModuleSession, ModuleSessionValues } from './moduleSession'
import { reasonOf } from '@/app/core/common/reasonOf'
import { inTime } from '@/app/core/net/inTime'
import { customerHeaders, jsonHeaders } from '@/app/core/net/requestHeaders'
import { logExchange } from '@/app/core/net/requestLog'
import { signWithPhotos } from '@/app/core/net/signature'

/** What every call of a ticket module comes to; none rejects. */
export type ApiResult<T = unknown> = {
  /** The service's own code is a text, "0" for success; a number says that it gave no answer. */
  readonly code: string | number
  readonly msg?: string
  readonly data?: T
}

type FailureText = 'lang_server_error' | 'lang_http_401' | 'lang_network_error'

/** What the two ticket modules differ in. */
type RestClientOptions = {
  readonly session: ModuleSession
  readonly addressOf: (host: string, path: string) => string
  readonly localStr: (key: FailureText) => string
  /** Tells the module's screens that a reply has brought a new session cookie. */
  readonly sessionEvent: 'TICKET_ABNORMAL_INIT_OK' | 'TICKET_INVENTORY_INIT_OK'
}

/** As a number, the status of the session; as a text, the service says that a right is missing. */
export const SESSION_ENDED = 401

function failureOf(status: number): FailureText | null {
  if (status === SESSION_ENDED) return 'lang_http_401'
  return status >= 500 || [204, 403, 404].includes(status) ? 'lang_server_error' : null
}

/** The session's ids win over the caller's; a list is sent as it is. */
function bodyOf(body: object, { sysId, userId, customerId }: ModuleSessionValues): string {
  return JSON.stringify(Array.isArray(body) ? body : { ...body, sysId, userId, customerId })
}

/** For what a save has to load first: without an answer in time it fails like a lost connection. */
export const resultInTime = <T>(asked: Promise<ApiResult<T>>): Promise<ApiResult<T>> =>
  inTime(asked).catch(error => ({ code: -1, msg: reasonOf(error) }))

export function createRestClient(options: RestClientOptions) {
  const { session, addressOf, localStr, sessionEvent } = options

  function takeCookie(reply: HttpReply): void {
    const setCookie = reply.header('Set-Cookie')
    if (!setCookie?.includes('dssession')) return
    const [cookie = null] = /dssession=[^;]+;|dssession=[^;,]+/.exec(setCookie) ?? []
    session.change({ cookie })
    emitAppEvent(sessionEvent)
  }

  return async function request<T = unknown>(
    path: string,
    body: object = {},
    verb: 'post' | 'get' = 'post',
  ): Promise<ApiResult<T>> {
    const asker = session.current()
    const epoch = sessionEpoch()
    const url = addressOf(asker.host, path)
    const bodyText = verb === 'post' ? bodyOf(body, asker) : undefined
    try {
      if (!asker.host) throw new Error('The module has no session yet.')
      const headers = {
        ...jsonHeaders(),
        ...customerHeaders(asker.customerId, asker.tenantId),
        ...(asker.cookie && { cookie: asker.cookie }),
        'X-Signature': await signWithPhotos(url, bodyText),
      }
      const reply = await http({ url, method: verb, headers, body: bodyText })
      if (reply.status === SESSION_ENDED) tellSessionEnded(asker.epoch)
      const failure = failureOf(reply.status)
      if (failure) return { code: reply.status, msg: localStr(failure) }

      // A late reply to the last user must not bring that user's session back.
      if (epoch === sessionEpoch()) takeCookie(reply)
      const answer: unknown = JSON.parse(await reply.text())
      logExchange({ url, headers, body, reply: answer })
      if (!isRecord(answer)) throw new Error('The answer is no record.')
      return answer as ApiResult<T>
    } catch (error) {
      if (__DEV__) console.info(url, error)
      return { code: -1, msg: localStr('lang_network_error') }
    }
  }
}
