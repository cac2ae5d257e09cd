import { isRecord } from '@/app/core/common/json'
import { defaultFetch } from '@/app/core/net/networkClient'
import { localStr } from '@/app/core/texts/localization'
import { ticketFailures } from '@/app/offline/ticketFailures'
import type { Fields } from './recordForms'

const DELETED = ['050001251500', '050001256003']

/** The service's own code of a refusal; "" where it gave no answer of its own. */
export function refusalIn(failure: unknown): string {
  const code = String((failure as { readonly Error?: unknown } | null)?.Error ?? '')
  // Three digits are the status of a reply that never reached the tickets.
  return failure instanceof Error || code.length <= 3 ? '' : code
}

/** A ticket as the older service holds it now. */
export async function askTicket(url: string): Promise<Fields | 'gone' | 'unreached'> {
  try {
    const ticket = await defaultFetch({ url, verb: 'get' })
    return isRecord(ticket) ? ticket : 'unreached'
  } catch (failure) {
    return DELETED.includes(refusalIn(failure)) ? 'gone' : 'unreached'
  }
}

const failures = ticketFailures()

/** What a refusal means to the user. */
export function textOfRefusal(code: string): string {
  const text = failures.alertOf({ type: '', error: { Error: code } })
  return typeof text === 'string' ? text : localStr('app_change_refused')
}
