import { errorCode } from '@/app/core/common/actions'
import { isRecord } from '@/app/core/common/json'
import { reasonOf } from '@/app/core/common/reasonOf'
import { callerSession, defaultFetch } from '@/app/core/net/networkClient'
import { sureWrite } from '@/app/core/net/sureWrite'
import { loadCurrentUser } from '@/app/core/session/userRequests'
import { localStr } from '@/app/core/texts/localization'

/** The reasons that the text tables know, under the service's own codes. */
const REASONS = ['E000094', 'E000095', 'E000096', 'E000097', 'E000098', 'E000099'] as const

export const codeOfFailure = (error: unknown): string => errorCode({ type: '', error })

/** An ended account has no session: 401. A code that ends in "008" says that it was deleted. */
const isGone = (refusal: unknown): boolean => {
  const code = codeOfFailure(refusal)
  return code === '401' || code.endsWith('008')
}

/** Answers true where the service no longer knows the user. */
async function findEnded(): Promise<true | undefined> {
  const { url, body } = loadCurrentUser(null)
  try {
    // With the session given here, a refusal raises no alert.
    await defaultFetch({ url, verb: 'post', body, session: callerSession() })
    return undefined
  } catch (refusal) {
    if (isGone(refusal)) return true
    throw refusal
  }
}

/** Ends the user's account for good. */
export const deregister = (): Promise<unknown> =>
  sureWrite<unknown>({
    key: 'deregister',
    send: () =>
      defaultFetch({ url: '/bff/zt/rest/mobile/user/deregister', verb: 'post', body: {} }),
    find: findEnded,
  })

/** Why the account stays. A refusal with an HTTP status has the reason in its `response`. */
export function refusalText(failure: unknown): string {
  const replies = [failure, isRecord(failure) && failure.response].filter(isRecord)
  const known = REASONS.find(reason => replies.some(({ code }) => code === reason))
  if (known) return localStr(known)
  const isUnreached = failure instanceof Error
  return reasonOf(failure) || localStr(isUnreached ? 'lang_network_error' : 'lang_unknown_error')
}
