import { NETWORK_FAILURE } from '@/platform/networkFailure'
import { localStr } from '@/app/core/texts/localization'
import { isRecord } from './json'

/** Whole families of services write their reason under one of these. */
const FIELDS = ['msg', 'message', 'Message', 'retMsg', 'Error']
const CODE = /^[\w-]*\d[\w-]*$/
const LONGEST = 300

/** The one code that all services share; some send it without a text. */
export const NO_RIGHT = { code: '040001307022', text: '您没有这一项的操作权限，请联系系统管理员' }

/** A code, a page of markup or a trace is nothing that a user could read. */
const isReadable = (value: unknown): value is string =>
  typeof value === 'string' && /\S/.test(value) && value.length < LONGEST && !/^\s*</.test(value)

/** What the record itself says, without what it wraps. */
export function ownReason(failure: unknown): string {
  // The app's own errors speak to developers.
  if (failure instanceof Error) {
    return failure.message === NETWORK_FAILURE ? localStr('lang_network_error') : ''
  }
  if (typeof failure === 'string') return failure
  if (!isRecord(failure)) return ''
  const texts = FIELDS.map(field => failure[field])
  const reason = texts.find((text): text is string => isReadable(text) && !CODE.test(text))
  return reason ?? (texts.includes(NO_RIGHT.code) ? NO_RIGHT.text : '')
}

/** Why something failed, in the service's own words; "" where it gives none. */
export function reasonOf(failure: unknown): string {
  const { response } = isRecord(failure) ? failure : {}
  return ownReason(failure) || ownReason(response)
}
