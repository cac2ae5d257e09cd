import { isRecord } from '@/app/core/common/json'
import { NETWORK_FAILURE } from '@/platform/networkFailure'

/** What a reply means: the result without its envelope, or the reason of a failure. */
export type Outcome = { readonly result: unknown } | { readonly failure: unknown }

const isSet = Boolean
const isPresent = (value: unknown) => value !== undefined && value !== null

// The service's families write their codes as numbers, as texts, or as false.
const isNumber = (value: unknown, number: number) =>
  (typeof value === 'number' || typeof value === 'string') && Number(value) === number
const isZero = (value: unknown) => value === false || isNumber(value, 0)
const is200 = (value: unknown) => isNumber(value, 200)

/** The session comes as a cookie; it is stored and sent back as this text. */
function sessionToken(setCookie: string): string {
  const cookie = /dssession=[^;]*;/.exec(setCookie)?.[0] ?? setCookie.replaceAll(',', ';')
  return ` ; ${cookie}`
}

const ENVELOPE = ['retCode', 'code', 'Code', 'status', 'Error', 'error']
const CONTENT = ['Result', 'result', 'data', 'Data']
const isEnvelope = (body: unknown) =>
  isRecord(body) && [...ENVELOPE, ...CONTENT].some(field => field in body)

/** The service has several kinds of envelope; the first rule that knows the reply decides. */
export function unwrapReply(status: number, body: unknown, setCookie: string | null): Outcome {
  // A guest network answers anything with its own "OK": the service has not been reached.
  if (status === 200 && !isEnvelope(body)) return { failure: new Error(NETWORK_FAILURE) }
  if (!isRecord(body)) return { failure: body }
  const { retCode, code, Error: errorCode, Result, message, msg } = body

  if (retCode === '0000') return { result: body.retData }
  if (retCode === '9999') return { failure: { ...body, message: body.retMsg } }

  const mayBeGood =
    status === 200 || is200(code) || is200(body.status) || isZero(body.error) || isZero(errorCode)
  if (!mayBeGood) return { failure: body }

  if (isSet(Result)) {
    if (isSet(errorCode) && errorCode !== '0' && !is200(errorCode)) return { failure: body }
    if (!isRecord(Result) || !setCookie?.includes('dssession')) return { result: Result }
    return { result: { ...Result, Token: sessionToken(setCookie) } }
  }
  if (isPresent(body.result)) return { result: body.result }
  if (isPresent(body.data)) return { result: body.data }
  if (is200(code)) return { result: {} }
  if (isZero(body.Code) && isSet(body.Data)) return { result: body.Data }
  if (isZero(code) && body.data === null) return { result: null }
  if (isSet(code) && (isSet(message) || isSet(msg))) {
    return isZero(code) ? { result: body } : { failure: body }
  }
  // A plain "no" is an answer: the job of a work bill is not complete yet, for one.
  if (Result === false && isZero(errorCode)) return { result: false }
  // Nothing there, and nothing wrong: a ticket without logs, for one.
  const isNothing = isZero(code) || (Result === null && isZero(errorCode))
  return isNothing ? { result: null } : { failure: body }
}
