import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { setImageOssPath, storagePath } from '@/app/core/common/helpers'
import { TrackingService } from '@/app/core/common/TrackingService'
import { isConnected } from './reachability'
import { secureStore } from './secureStore'
import { beginSession } from './sessionEpoch'
import { isUnreached, passwordFailure } from './userFailures'
import { rememberName } from './userNames'
import { asRecord, userOfLogin, withOwnTenant } from './userRecord'
import type { LoginAnswer, UserRecord } from './userRecord'

/** Nothing waits for these writes: memory holds the values at once. */
function endSession(): void {
  void secureStore.removeToken()
  void secureStore.removeDeviceId()
  void secureStore.removeCustomerId()
}

const storeUser = (user: UserRecord) => void secureStore.setUser(JSON.stringify(user))

/** A demonstration's session stays in memory. */
export const isDemoLogin = (action: AppAction): boolean => String(action.url).includes('demologin')

function storeLogin(action: AppAction, remembersNames: boolean | undefined): void {
  const answer = asRecord(payloadOf<LoginAnswer>(action))
  if (!answer) return
  storeUser(userOfLogin(answer))
  if (answer.Token) {
    void secureStore.setToken(answer.Token, answer.apiToken, isDemoLogin(action))
    if (remembersNames && answer.Name) void rememberName(answer.Name)
  }
}

function storeUserArrival(action: AppAction): void {
  const user = asRecord(payloadOf<UserRecord>(action))
  if (user) {
    if (isConnected()) storeUser(withOwnTenant(user))
    return
  }
  // The service knows nobody by this session, though it did not refuse.
  beginSession()
  endSession()
}

export type StoragePathAnswer = string | { readonly token?: string } | null | undefined

/** The prefix of image addresses, or a record with the token of a store that needs none. */
export function storeOssPath(answer: StoragePathAnswer): void {
  if (typeof answer === 'string') {
    setImageOssPath(answer)
    void secureStore.setItem('offine_oss_path', answer)
  } else if (answer?.token) {
    if (storagePath.get() === null) setImageOssPath('')
    void secureStore.setItem('OSSPATH', answer.token)
  }
}

/** Stores what the answer names; what it leaves out stays as it was. */
function storeItems(items: Readonly<Record<string, string | undefined>>): void {
  for (const [key, value] of Object.entries(items)) if (value) void secureStore.setItem(key, value)
}

function trackPasswordFailure(action: AppAction): void {
  const { alert, screen } = passwordFailure(action)
  TrackingService.onTrackEvent('App_Login', { is_success: false, fail_reason: alert ?? screen })
}

type Hosts = { readonly callInApiHost?: string; readonly knowledgeApiHost?: string }

/** What the user's actions change outside the store: the session and what goes with it. */
export function userEffect(
  action: AppAction,
  state: { readonly isCanSaveUserName: boolean } | undefined,
): void {
  switch (action.type) {
    case 'NO_TOKEN':
    case 'LOGOUT_SUCCESS':
      return endSession()
    case 'USER_FAILURE':
      return isUnreached(action) ? undefined : endSession()
    case 'USER_SUCCESS':
      return storeUserArrival(action)
    case 'LOGIN_SUCCESS':
    case 'LOGIN_BY_PASSWORD_SUCCESS':
      return storeLogin(action, state?.isCanSaveUserName)
    case 'OSS_PATH_SUCCESS':
      return storeOssPath(payloadOf(action))
    case 'USER_KNOWLEDGE_TOKEN_SUCCESS':
      return storeItems({ KNOWLEDGETOKEN: payloadOf<{ token?: string }>(action)?.token })
    case 'USER_CALLIN_HOST_SUCCESS': {
      const hosts = payloadOf<Hosts>(action)
      return storeItems({
        CALLINHOST: hosts?.callInApiHost,
        KNOWLEDGEHOST: hosts?.knowledgeApiHost,
      })
    }
    case 'USER_UPDATEPASS_FAILURE':
      return trackPasswordFailure(action)
  }
}
