import { isRecord } from '@/app/core/common/json'
import { defaultFetch } from '@/app/core/net/networkClient'
import { localStr } from '@/app/core/texts/localization'
import { LOGBOOK_FAILURES, ticketFailures } from '@/app/offline/ticketFailures'
import type { Fields } from './recordForms'
import { Refusal } from './upload/uploadTicket'

const failures = ticketFailures(LOGBOOK_FAILURES)

const DELETED = ['050001251500', '050001256003']

/** The service's own code of a refusal; "" where it gave no answer of its own. */
export function refusalIn(failure: unknown): string {
  const code = String((failure as { readonly Error?: unknown } | null)?.Error ?? '')
  // Three digits are the status of a reply that never reached the tickets.
  return failure instanceof Error || code.length <= 3 ? '' : code
}

/** A change as the older service answers it: without its own word, nobody knows whether it has taken it. */
export const sendChange = ({ url, body }: { readonly url: string; readonly body?: unknown }) =>
  defaultFetch({ url, verb: 'post', body }).then(
    () => 'taken' as const,
    (failure: unknown) => {
      const refusal = refusalIn(failure)
      return refusal ? { refusal } : ('unknown' as const)
    },
  )

/** A ticket as the older service holds it now. */
export async function askTicket(url: string): Promise<Fields | 'gone' | 'unreached' | Refusal> {
  try {
    const ticket = await defaultFetch({ url, verb: 'get' })
    return isRecord(ticket) ? ticket : 'unreached'
  } catch (failure) {
    const code = refusalIn(failure)
    if (!code) return 'unreached'
    return DELETED.includes(code) ? 'gone' : new Refusal(textOfRefusal(code))
  }
}

/** What a refusal means to the user; `unsaid` where the app knows no words for it. */
export function textOfRefusal(code: string, unsaid = localStr('app_change_refused')): string {
  const text = failures.alertOf({ type: '', error: { Error: code } })
  return typeof text === 'string' ? text : unsaid
}
