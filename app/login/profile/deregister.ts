import { defaultFetch } from '@/app/core/net/networkClient'
import { localStr } from '@/app/core/texts/localization'

/** The reasons that the text tables know, under the service's own codes. */
const REASONS = ['E000094', 'E000095', 'E000096', 'E000097', 'E000098', 'E000099'] as const

/** Ends the user's account for good. */
export const deregister = (): Promise<unknown> =>
  defaultFetch({ url: '/bff/zt/rest/mobile/user/deregister', verb: 'post', body: {} })

/** Why the account stays. A failure without any text never reached the service. */
export function refusalText(failure: unknown): string {
  const { code, msg } = (failure ?? {}) as { readonly code?: string; readonly msg?: string }
  const known = REASONS.find(reason => reason === code)
  if (known) return localStr(known)
  return msg || localStr('lang_network_error')
}
