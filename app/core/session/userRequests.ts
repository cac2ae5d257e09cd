import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import type { Id } from '@/app/core/common/id'
import type { StoredUser } from './secureStore'
import type { CurrentCustomer } from './secureStoreCustomer'

/** A remembered record could bring back rights that were withdrawn. */
export const loadCurrentUser = loadsFresh('USER', (chosen: CurrentCustomer | null) => ({
  url: '/bff/zt/rest/user/current',
  body: { none: null },
  chosen,
}))

/** The password is the ciphertext for the server's key. */
export const loginByPassword = writes(
  ['LOGIN_REQUEST', 'LOGIN_BY_PASSWORD_SUCCESS', 'LOGIN_FAILURE'],
  (body: { readonly userName: string; readonly password: string }) => ({
    url: '/bff/zt/rest/mobile/login',
    body,
  }),
)

/** Opens the session but lets nobody in yet: the user's record follows. */
export const loginByPhone = writes('LOGIN', (body: Readonly<Record<string, unknown>>) => ({
  url: '/qoxapi/api/user/authlogin',
  body,
}))

export const demoLogin = writes('LOGIN', () => ({
  url: '/qoxapi/api/',
  body: {},
}))

/** The session on this phone has ended as soon as it is asked. `session` is what it was. */
export const endSession = writes(
  ['LOGOUT_SUCCESS', 'LOGOUT_SUCCESS', 'LOGOUT_FAILURE'],
  (userId: Id | null, session: unknown) => ({
    url: '/bff/zt/rest/mobile/logout',
    body: { userId },
    session,
  }),
)

export const loadTenants = loads('TENANT_LIST', (filter?: string) => ({
  url: '/bff/zt/rest/mobile/getMyTenantList',
  body: { filter },
  isQuiet: true,
}))

export const loadCustomers = loads('CUSTOMER_LIST', (tenantId: Id, filter?: string) => ({
  url: '/bff/zt/rest/mobile/getMyCustomsByTenantId',
  body: { filter, tenantId },
}))

export const uploadUserIcon = writes('UPLOAD_USER_ICON', (id: Id, file: unknown) => ({
  url: '/qoxapi/api/user/profile/avatar/upload',
  body: { id, file },
}))

export const agreePrivacy = writes('AGREE_PRIVACY', (value: boolean | number | string) => ({
  url: `/qoxapi/api/user/setprivacy/${encodeURIComponent(value)}`,
}))

export const changePartner = writes('CHANGE_PARTNER', (partner: string) => ({
  url: `/bff/comp-auth/rest/ChangeServiceProvider/${encodeURIComponent(partner)}`,
  partner,
}))

/** This phone holds no session. */
export const noToken = event('NO_TOKEN')

/** The record of the last time, and the customer that was chosen then. */
export const offlineUser = event(
  'OFFLINE_USER',
  (response: StoredUser, chosen: CurrentCustomer | null) => ({ response, chosen }),
)

/** The customer that was chosen on this phone. */
export const updateUserCustomerId = event('USER_UPDATE_CUSTOMER_ID', (data: Id, tenantId: Id) => ({
  data,
  tenantId,
}))

export const partnerLoaded = event('LOAD_SELECT_PARTNER', (partner: string | null) => ({ partner }))
export const loginSaveUserName = event<boolean>('LOGIN_SAVE_USERNAME')
