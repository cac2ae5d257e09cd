/*
 * Writes to the phone's storage what account actions change there: the user record, the token,
 * login names, image paths and service hosts. `userEffect` matches an action against the known
 * kinds and runs at most one branch, which unpacks the payload and hands it to a helper. The state
 * it is given is only read, for the user held and for whether names are remembered. The storage
 * writes are started without waiting for them, so a caller cannot tell from the return when they
 * are done.
 */
import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { setImageOssPath, storagePath } from '@/app/core/common/helpers'
import { isKind } from '@/app/core/common/requests'
import { TrackingService } from '@/app/core/common/TrackingService'
import { apiGetOssPath, getCallInHost, getKnowledgeToken, updatePassword } from './appActions'
import { isConnected } from './reachability'
import { secureStore } from './secureStore'
import type { CurrentCustomer } from './secureStoreCustomer'
import { beginSession } from './sessionEpoch'
import { isUnreached, passwordFailure } from './userFailures'
import { rememberName } from './userNames'
import { asRecord, isForFormer, userOfLogin, withOwnTenant } from './userRecord'
import type { LoginAnswer, UserRecord } from './userRecord'
import { endSession, loadCurrentUser, loginByPassword, loginByPhone, noToken } from './userRequests'

/** Nothing waits for these writes: memory holds the values at once. */
function forgetSession(): void {
  void secureStore.removeToken()
  void secureStore.removeDeviceId()
  void secureStore.removeCustomerId()
}

const storeUser = (user: UserRecord) => void secureStore.setUser(JSON.stringify(user))

/** A demonstration's session stays in memory. */
export const isDemoLogin = (action: AppAction): boolean => String(action.url).includes('demologin')

/**
 * The record is stored even when the answer has no token; the token and the name are written only
 * with one. So `{ Id: 7, customerId: 3 }` stores a user whose `CustomerId` is 3 and leaves the
 * stored token alone.
 */
function storeLogin(action: AppAction, remembersNames: boolean | undefined): void {
  const answer = asRecord(payloadOf<LoginAnswer>(action))
  if (!answer) return
  storeUser(userOfLogin(answer))
  if (answer.Token) {
    void secureStore.setToken(answer.Token, answer.apiToken, isDemoLogin(action))
    if (remembersNames && answer.Name) void rememberName(answer.Name)
  }
}

function storeUserArrival(
  action: AppAction,
  held: UserRecord | null,
  chosen: CurrentCustomer | null,
): void {
  const user = asRecord(payloadOf<UserRecord>(action))
  if (user) {
    // A record asked for customer 3 while the user now works at customer 9 is dropped, since
    // storing it would bring back the former rights. Without a connection nothing is stored
    // either. In both cases the session stays.
    if (isConnected() && !isForFormer(held, chosen)) storeUser(withOwnTenant(user))
    return
  }
  // The service knows nobody by this session, though it did not refuse.
  beginSession()
  forgetSession()
}

export type StoragePathAnswer = string | { readonly token?: string } | null | undefined

/** The prefix of image addresses, or a record with the token of a store that needs none. */
export function storeOssPath(answer: StoragePathAnswer): void {
  if (typeof answer === 'string') {
    setImageOssPath(answer)
    void secureStore.setItem('offine_oss_path', answer)
  } else if (answer?.token) {
    // Only a prefix that was never set becomes empty here; one already in place is kept.
    if (storagePath.get() === null) setImageOssPath('')
    void secureStore.setItem('OSSPATH', answer.token)
  }
}

/** Stores what the answer names; what it leaves out stays as it was. */
function storeItems(items: Readonly<Record<string, string | undefined>>): void {
  // An answer with only `callInApiHost` writes `CALLINHOST` and leaves the stored `KNOWLEDGEHOST`
  // untouched.
  for (const [key, value] of Object.entries(items)) if (value) void secureStore.setItem(key, value)
}

function trackPasswordFailure(action: AppAction): void {
  // The alert text wins when a failure has both: code 050001212602 reports its text, while
  // 050001212003 has no alert and reports `SrcPassIssure`.
  const { alert, screen } = passwordFailure(action)
  TrackingService.onTrackEvent('App_Login', { is_success: false, fail_reason: alert ?? screen })
}

type Hosts = { readonly callInApiHost?: string; readonly knowledgeApiHost?: string }

type Before = { readonly isCanSaveUserName: boolean; readonly user: UserRecord | null }

/** What the user's actions change outside the store: the session and what goes with it. */
export function userEffect(action: AppAction, state: Before | undefined): void {
  if (isKind(action, noToken, endSession.answered)) return forgetSession()
  if (isKind(action, loadCurrentUser.failed)) {
    // A thrown error or an HTTP status such as 502 says nothing about the session, so it stays
    // stored. A 401 clears it.
    return isUnreached(action) ? undefined : forgetSession()
  }
  if (isKind(action, loadCurrentUser.answered)) {
    return storeUserArrival(action, state?.user ?? null, action.chosen)
  }
  if (isKind(action, loginByPhone.answered, loginByPassword.answered)) {
    return storeLogin(action, state?.isCanSaveUserName)
  }
  if (isKind(action, apiGetOssPath.answered)) return storeOssPath(payloadOf(action))
  if (isKind(action, getKnowledgeToken.answered)) {
    return storeItems({ KNOWLEDGETOKEN: payloadOf<{ token?: string }>(action)?.token })
  }
  if (isKind(action, getCallInHost.answered)) {
    const hosts = payloadOf<Hosts>(action)
    return storeItems({ CALLINHOST: hosts?.callInApiHost, KNOWLEDGEHOST: hosts?.knowledgeApiHost })
  }
  if (isKind(action, updatePassword.failed)) trackPasswordFailure(action)
}
