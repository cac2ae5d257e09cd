import type { Middleware } from 'redux'
import type { ApiCall } from '@/app/core/common/actions'
import { isRecord } from '@/app/core/common/json'
import { secureStore } from '@/app/core/session/secureStore'
import { sendLegacy, type LegacyRequest } from './legacyApi'

type LegacyCall = LegacyRequest & Pick<ApiCall, 'types'>

/** Changing the service provider gives the user another session. */
async function keepSession(response: unknown): Promise<void> {
  const token = isRecord(response) && response.Result
  if (typeof token === 'string') await secureStore.setToken(token)
}

async function perform(call: LegacyCall, next: (action: unknown) => unknown): Promise<unknown> {
  const [asked, answered, failed] = call.types
  next({ ...call, type: asked })
  let response: unknown
  try {
    response = await sendLegacy(call)
    if (answered === 'CHANGE_PARTNER_SUCCESS') await keepSession(response)
  } catch (error) {
    return next({ ...call, type: failed, error })
  }
  return next({ ...call, type: answered, response })
}

/** Performs requests to the older API. No store installs it; the head of `legacyApi.ts` says why. */
export const legacyMiddleware: Middleware = () => next => action =>
  (action as Partial<LegacyCall>).url === undefined
    ? next(action)
    : perform(action as LegacyCall, next)
