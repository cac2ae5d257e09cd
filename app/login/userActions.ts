import { requestOf } from '@/app/login/customers/selectionRules'
import { loads, loadsFresh, writes } from '@/app/core/common/requests'
import { setImageOssPath } from '@/app/core/common/helpers'
import { setImageHost } from '@/app/core/common/hosts'
import type { Id } from '@/app/core/common/id'
import type { Dispatch, Thunk } from '@/app/core/common/store'
import { callerSession } from '@/app/core/net/networkClient'
import { isConnected } from '@/app/core/session/reachability'
import { secureStore, type StoredUser } from '@/app/core/session/secureStore'
import type { CurrentCustomer } from '@/app/core/session/secureStoreCustomer'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { userIdOf } from '@/app/core/session/userRecord'
import type { UserState } from '@/app/core/session/userSlice'
import { forgetCookies } from '@/platform/cookies'
import type { FormEdit, FormReset } from './loginForm'

/** Where the user's record came from: the service just now, this phone, or nowhere. */
type Arrival = 'fresh' | 'stored' | 'none'

function leave(dispatch: Dispatch): Arrival {
  dispatch({ type: 'NO_TOKEN' })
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
  if (user && !isLate) dispatch({ type: 'OFFLINE_USER', response: user, chosen })
  return user !== null
}

/** With poor reception an answer can take minutes: until then, the stored record has to do. */
const PATIENCE = 5000

/** A remembered record could bring back rights that were withdrawn. */
const loadCurrentUser = loadsFresh('USER', (chosen: CurrentCustomer | null) => ({
  url: '/bff/zt/rest/user/current',
  body: { none: null },
  chosen,
}))

/** Brings back the session that this phone holds, or shows that there is none. */
export const loadUser = (): Thunk<Promise<Arrival>> => async (dispatch, getState) => {
  if (!(await secureStore.getToken())) return leave(dispatch)
  void forgetCookies()
  const restore = async () => ((await dispatch(restoreStored)) ? 'stored' : leave(dispatch))
  if (!isConnected()) return restore()

  const chosen = await secureStore.getCustomer()
  dispatch({ type: 'LOAD_SELECT_PARTNER', partner: await secureStore.getItem('partner') })
  const timer = setTimeout(() => void dispatch(restoreStored), PATIENCE)
  await dispatch(loadCurrentUser(chosen))
  clearTimeout(timer)
  const { hasLogin, isUnreached, user } = (getState() as Root).user
  if (!isUnreached) return hasLogin ? 'fresh' : 'none'
  return user ? 'stored' : restore()
}

/** The password is the ciphertext for the server's key. */
export const loginByPassword = writes(
  ['LOGIN_REQUEST', 'LOGIN_BY_PASSWORD_SUCCESS', 'LOGIN_FAILURE'],
  (body: { readonly userName: string; readonly password: string }) => ({
    url: '/bff/zt/rest/mobile/login',
    body,
  }),
)

/** Opens the session but lets nobody in yet: `loadUser` follows. */
export const loginByPhone = writes('LOGIN', (body: Readonly<Record<string, unknown>>) => ({
  url: '/qoxapi/api/user/authlogin',
  body,
}))

export const demoLogin = writes('LOGIN', () => ({
  url: '/qoxapi/api/',
  body: {},
}))

export const getAuthCode = writes('AUTHCODE', (phone: string) => ({
  url: `/qoxapi/api/user/generateauthcode/${encodeURIComponent(phone)}`,
  body: {},
}))

/** Its failure is reported as a success with an `error` and no `response`. */
export const getVerificationCode = writes(
  ['LOGIN_VERIFICODE_REQUEST', 'LOGIN_VERIFICODE_SUCCESS', 'LOGIN_VERIFICODE_SUCCESS'],
  (isValid?: boolean) => ({
    url: '/healthz',
    data: { isValid },
  }),
)

const loadTenants = loads('TENANT_LIST', (filter: string) => requestOf({ tenantId: null, filter }))
const loadCustomers = loads('CUSTOMER_LIST', (filter: string, tenantId: Id) =>
  requestOf({ tenantId, filter }),
)

/** The user's tenants, or the customers of one of them. */
export const loadCustomerList = (filter = '', tenant?: { readonly id: Id }) =>
  tenant ? loadCustomers(filter, tenant.id) : loadTenants(filter)

const endSession = writes(
  ['LOGOUT_SUCCESS', 'LOGOUT_SUCCESS', 'LOGOUT_FAILURE'],
  (userId: Id | null, session: ReturnType<typeof callerSession>) => ({
    url: '/bff/zt/rest/mobile/logout',
    body: { userId },
    session,
  }),
)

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

/** The customer that was chosen on this phone. */
export const updateUserCustomerId = (data: Id, tenantId: Id) => ({
  type: 'USER_UPDATE_CUSTOMER_ID',
  data,
  tenantId,
})

export const loginInfoChanged = (data: FormEdit) => ({ type: 'LOGIN_INFO_CHANGED', data })
export const resetLoginItem = (data: { readonly type: FormReset }) => ({
  type: 'LOGIN_INFO_RESET',
  data,
})
export const loginSaveUserName = (data: boolean) => ({ type: 'LOGIN_SAVE_USERNAME', data })

/** One second of the countdown until a new phone code may be asked for. */
export const countDown = () => ({ type: 'COUNTER_CHANGED' })
