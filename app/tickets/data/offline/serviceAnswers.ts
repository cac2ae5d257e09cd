import { isRecord } from '@/app/core/common/json'
import { defaultFetch } from '@/app/core/net/networkClient'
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
