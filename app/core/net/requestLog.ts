import { isRecord } from '@/app/core/common/json'

const SECRET = /password|token|^cookie$|^authorization$/i

/** A copy in which everything that could open the account is hidden. */
function redact(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(redact)
  if (!isRecord(value)) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, SECRET.test(name) ? '***' : redact(field)]),
  )
}

type Exchange = {
  readonly url: string
  readonly headers: Readonly<Record<string, string>>
  readonly body: unknown
  readonly reply: unknown
}

/** Shows an exchange with the service to the developer; release builds log nothing. */
export function logExchange(exchange: Exchange): void {
  if (__DEV__) console.info(exchange.url, redact(exchange))
}
