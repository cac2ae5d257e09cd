import { http } from '@/platform/http'
import { settings } from '@/platform/settings'
import { appInfo } from '@/app/core/session/appInfo'

type MapReply<Answer> =
  ({ readonly status: '1' } & Answer) | { readonly status: '0'; readonly info: string }

/** Commas part longitude from latitude and stay readable. */
const encode = (text: string) => encodeURIComponent(text).replace(/%2C/g, ',')

/** The one road to the map service. The address holds the key, so it must not be logged. */
export async function askMap<Answer>(
  path: string,
  queryWith: (key: string) => Readonly<Record<string, string>>,
): Promise<MapReply<Answer>> {
  const key = appInfo.get()?.gaodeKey
  if (!key) throw new Error('There is no key for the map service.')
  const query = Object.entries(queryWith(key)).map(([name, value]) => `${name}=${encode(value)}`)
  const url = `${settings.mapHost}${path}?${query.join('&')}`
  const reply = await http({ url, method: 'GET' })
  return JSON.parse(await reply.text())
}

/** The message alone: what caused an error may name the address. */
export function complain(complaint: string, reason: unknown): void {
  if (__DEV__) console.warn(complaint, reason instanceof Error ? reason.message : reason)
}

/** What `read` finds in a good reply. Fails with the reply itself, or with the error on the way. */
export async function findInReply<Answer, Found>(
  asked: Promise<MapReply<Answer>>,
  read: (reply: Answer) => Found | undefined,
  complaint: string,
): Promise<Found> {
  try {
    const reply = await asked
    const found = reply.status === '1' ? read(reply) : undefined
    if (found === undefined) throw reply
    return found
  } catch (reason) {
    complain(complaint, reason)
    throw reason
  }
}
