import { event, writes } from '@/app/core/common/requests'
import { setImageOssPath } from '@/app/core/common/helpers'
import { setImageHost } from '@/app/core/common/hosts'
import type { Id } from '@/app/core/common/id'
import type { Dispatch, Thunk } from '@/app/core/common/store'
import { callerSession } from '@/app/core/net/networkClient'
import { isConnected } from '@/app/core/session/reachability'
import { secureStore, type StoredUser } from '@/app/core/session/secureStore'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { userIdOf } from '@/app/core/session/userRecord'
import {
  endSession,
  loadCurrentUser,
  loadCustomers,
  loadTenants,
  noToken,
  offlineUser,
  partnerLoaded,
} from '@/app/core/session/userRequests'
import type { UserState } from '@/app/core/session/userSlice'
import { forgetCookies } from '@/platform/cookies'
import type { FormEdit, FormReset } from './loginForm'

/** Where the user's record came from: the service just now, this phone, or nowhere. */
type Arrival = 'fresh' | 'stored' | 'none'

function leave(dispatch: Dispatch): Arrival {
  dispatch(noToken())
  return 'none'
}

type Root = { readonly user: UserState }

/** Works on with what this phone knows of the user; answers false where that is nothing. */
const restoreStored: Thunk<Promise<boolean>> = async (dispatch, getState) => {
  const session = sessionEpoch()
  void secureStore.getItem('offine_oss_path').then(path => path && setImageOssPath(path))
  // No picture may be asked for, with the session, at another host than the phone's own.
  setImageHost(await new Promise<string>(resolve => secureStore.getOssBucket(resolve)))
  const user = await new Promise<StoredUser | null>(resolve => secureStore.getUser(resolve))
  const chosen = await secureStore.getCustomer()
  // The service may have answered after all.
  const isLate = session !== sessionEpoch() || (getState() as Root).user.user !== null
  if (user && !isLate) dispatch(offlineUser(user, chosen))
  return user !== null
}

/** With poor reception an answer can take minutes: until then, the stored record has to do. */
const PATIENCE = 5000

/** Brings back the session that this phone holds, or shows that there is none. */
export const loadUser = (): Thunk<Promise<Arrival>> => async (dispatch, getState) => {
  if (!(await secureStore.getToken())) return leave(dispatch)
  void forgetCookies()
  const restore = async () => ((await dispatch(restoreStored)) ? 'stored' : leave(dispatch))
  if (!isConnected()) return restore()

  const chosen = await secureStore.getCustomer()
  dispatch(partnerLoaded(await secureStore.getItem('partner')))
  const timer = setTimeout(() => void dispatch(restoreStored), PATIENCE)
  await dispatch(loadCurrentUser(chosen))
  clearTimeout(timer)
  const { hasLogin, isUnreached, user } = (getState() as Root).user
  if (!isUnreached) return hasLogin ? 'fresh' : 'none'
  return user ? 'stored' : restore()
}

export const getAuthCode = writes('AUTHCODE', (phone: string) => ({
  url: `/qoxapi/api/user/generateauthcode/${encodeURIComponent(phone)}`,
  body: {},
}))

/** The picture code was not accepted. */
export const verificationFailed = event('LOGIN_VERIFICODE_FAILURE', (error: unknown) => ({ error }))

/** Its failure is reported as a success with an `error` and no `response`. */
export const getVerificationCode = writes(
  ['LOGIN_VERIFICODE_REQUEST', 'LOGIN_VERIFICODE_SUCCESS', 'LOGIN_VERIFICODE_SUCCESS'],
  (isValid?: boolean) => ({
    url: '/healthz',
    data: { isValid },
  }),
)

/** The user's tenants, or the customers of one of them. */
export const loadCustomerList = (filter = '', tenant?: { readonly id: Id }) =>
  tenant ? loadCustomers(tenant.id, filter) : loadTenants(filter)

/** The session on this phone ends at once; the service is told with what the session was. */
export function logout(): Thunk {
  const session = callerSession()
  // First of all: whoever closes the app right now must not find it open again.
  void secureStore.removeToken()
  void secureStore.removeItem('partner')
  void secureStore.removeItem('substation')
  return dispatch => {
    secureStore.getUser(user => {
      void dispatch(endSession(userIdOf(user) ?? null, session))
    })
  }
}

export const loginInfoChanged = event<FormEdit>('LOGIN_INFO_CHANGED')
export const resetLoginItem = event<{ readonly type: FormReset }>('LOGIN_INFO_RESET')

/** One second of the countdown until a new phone code may be asked for. */
export const countDown = event('COUNTER_CHANGED')
