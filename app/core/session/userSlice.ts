import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { getBillPermissions, type BillPermissions } from './billPermissions'
import type { CurrentCustomer } from './secureStoreCustomer'
import { substationLoaded, substationSet, type Substation } from './substation'
import {
  cleanChangePassError,
  clearTimeoutAlert,
  queryUserHierarchyPath,
  timeoutAlert,
  updatePassword,
  updateUser,
} from './appActions'
import { isDemoLogin, userEffect } from './userEffects'
import { isUnreached, passwordFailure, restateUserFailure } from './userFailures'
import { asList, asRecord, isForFormer, userIdOf, userOfLogin, withOwnTenant } from './userRecord'
import {
  agreePrivacy,
  changePartner,
  endSession,
  loadCurrentUser,
  loadCustomers,
  loadTenants,
  loginByPassword,
  loginByPhone,
  loginSaveUserName,
  noToken,
  offlineUser,
  partnerLoaded,
  updateUserCustomerId,
  uploadUserIcon,
} from './userRequests'
import type { CustomerRow, LoginAnswer, Tenant, UserRecord } from './userRecord'

/** 0 idle or done, 1 under way, 2 failed. */
type Posting = 0 | 1 | 2

export type UserState = {
  /** A login answer has arrived since the last logout. */
  readonly fromLogin: boolean
  readonly showPrivacyDialog: boolean
  /** Null until it is known whether someone is logged in. */
  readonly hasLogin: boolean | null
  readonly user: UserRecord | null
  readonly isDemoUser?: boolean
  readonly isFetching: boolean
  /** The record is as this phone keeps it: the last request for it got no readable answer, if any. */
  readonly isUnreached?: boolean
  readonly isRealUserLogin: null
  readonly customerPrivilegeCodes: readonly string[]
  readonly uploadUserIconPosting: Posting
  /** The storage key of the avatar that was uploaded. */
  readonly iconKey?: string | null
  readonly changePartnerPosting: Posting
  readonly updateUserPosting?: boolean
  /** Whether the next login adds its name to the remembered ones. */
  readonly isCanSaveUserName: boolean
  readonly userHierarchyPath: unknown
  /** How a change of the password stands. */
  readonly postState?: 'posting' | 'failure' | null
  readonly errCode?: string | null
  readonly timeout?: boolean
  /** The chosen service provider. */
  readonly partner?: string | null
  readonly substation?: Substation | null
  readonly billPermission: BillPermissions
  readonly logoutTime?: number
}

const INITIAL: UserState = {
  fromLogin: false,
  showPrivacyDialog: false,
  hasLogin: null,
  user: null,
  isFetching: false,
  isRealUserLogin: null,
  customerPrivilegeCodes: [],
  uploadUserIconPosting: 0,
  changePartnerPosting: 0,
  isCanSaveUserName: false,
  userHierarchyPath: null,
  billPermission: getBillPermissions(),
}

const loggedOut = (): UserState => ({ ...INITIAL, hasLogin: false, logoutTime: Date.now() })

function arrived(
  state: UserState,
  user: UserRecord | null,
  showPrivacyDialog: boolean,
  isDemoUser = false,
): UserState {
  // Without a record there is nobody to work as.
  if (!user) return loggedOut()
  const done = { isFetching: false, postState: null, errCode: null }
  return { ...state, ...done, hasLogin: true, user, showPrivacyDialog, isDemoUser }
}

/**
 * The service names a customer, too, but the one chosen on this phone counts: what the user works
 * with now, or else what the phone kept, which comes with the action.
 */
function withChoice(
  user: UserRecord,
  held: UserRecord | null,
  chosen: CurrentCustomer | null | undefined,
): UserRecord {
  if (held?.CustomerId && userIdOf(held) === userIdOf(user)) {
    return { ...user, CustomerId: held.CustomerId, tenantId: held.tenantId }
  }
  return chosen ? { ...user, CustomerId: chosen.Id, tenantId: chosen.TenantId } : user
}

/** A list alone lets nobody in: it belongs to a user. */
function takeTenants(state: UserState, action: AppAction): UserState {
  const tenants = asList<Tenant>(payloadOf(action))
  if (!tenants || !state.user) return state
  return { ...state, hasLogin: true, user: { ...state.user, tenants } }
}

function takeCustomers(state: UserState, action: AppAction): UserState {
  const customs = payloadOf<readonly CustomerRow[]>(action)
  const tenantId = customs?.[0]?.tenantId
  const isTheirs = (tenant: Tenant) => tenant.id === tenantId
  if (!state.user?.tenants?.some(isTheirs)) return state
  const tenants = state.user.tenants.map(tenant =>
    isTheirs(tenant) ? { ...tenant, customs } : tenant,
  )
  return { ...state, user: { ...state.user, tenants } }
}

const reducer = reducerOf(INITIAL, (on, follow) => [
  on([noToken, endSession.answered], loggedOut),
  on(loadCurrentUser.asked, state => ({ ...state, isFetching: true, isUnreached: false })),
  on(loadCurrentUser.failed, (state, action) =>
    isUnreached(action) ? { ...state, isFetching: false, isUnreached: true } : loggedOut(),
  ),
  on([loadCurrentUser.answered, offlineUser], (state, action) => {
    const user = asRecord(payloadOf<UserRecord>(action))
    if (user && isForFormer(state.user, action.chosen)) return { ...state, isFetching: false }
    const mustAgree = isKind(action, loadCurrentUser.answered) && user?.HasAgreePrivacy !== true
    const record = user && withChoice(withOwnTenant(user), state.user, action.chosen)
    return { ...arrived(state, record, mustAgree), isUnreached: isKind(action, offlineUser) }
  }),
  on(loginByPhone.answered, state => ({ ...state, fromLogin: true })),
  on(loginByPassword.answered, (state, action) => {
    const answer = asRecord(payloadOf<LoginAnswer>(action))
    const user = answer && userOfLogin(answer)
    const isDemoUser = Boolean(answer?.Token) && isDemoLogin(action)
    return arrived({ ...state, fromLogin: true }, user, true, isDemoUser)
  }),
  on(loadTenants.answered, takeTenants),
  on(loadCustomers.answered, takeCustomers),
  on(updateUserCustomerId, (state, { data, tenantId }) =>
    state.user ? { ...state, user: { ...state.user, CustomerId: data, tenantId } } : state,
  ),

  on(updatePassword.asked, state => ({ ...state, isFetching: true })),
  on(updatePassword.answered, state => ({
    ...state,
    isFetching: false,
    errCode: 'changePasswordDone',
    postState: 'failure',
  })),
  on(updatePassword.failed, (state, action) => {
    const errCode = passwordFailure(action).screen ?? null
    return { ...state, isFetching: false, errCode, postState: 'failure' }
  }),
  on(cleanChangePassError, state => ({ ...state, errCode: null, postState: 'posting' })),

  follow(updateUser, 'updateUserPosting', [true, false, false]),
  on(updateUser.answered, (state, action) => {
    const answer = payloadOf<UserRecord>(action)
    return userIdOf(answer) === undefined ? state : { ...state, user: answer! }
  }),
  follow(uploadUserIcon, 'uploadUserIconPosting', [1, 0, 2]),
  on(uploadUserIcon.asked, state => ({ ...state, iconKey: null })),
  on(uploadUserIcon.answered, (state, action) => ({
    ...state,
    iconKey: payloadOf<string>(action),
  })),

  on(loginSaveUserName, (state, { data }) => ({ ...state, isCanSaveUserName: data === true })),
  follow(agreePrivacy, 'showPrivacyDialog', [false, false, true]),
  follow(changePartner, 'changePartnerPosting', [1, 0, 2]),
  on(partnerLoaded, (state, { partner }) => ({ ...state, partner })),
  on(queryUserHierarchyPath.answered, (state, action) => ({
    ...state,
    userHierarchyPath: payloadOf(action) ?? state.userHierarchyPath,
  })),
  on([substationLoaded, substationSet], (state, { data }) => ({ ...state, substation: data })),
  on(timeoutAlert, state => ({ ...state, timeout: true })),
  on(clearTimeoutAlert, state => ({ ...state, timeout: false })),
])

/** Rights come with the record, whichever answer brought it. */
function withRights(state: UserState, before: UserState): UserState {
  const codes = state.user?.PrivilegeCodes
  if (codes === before.user?.PrivilegeCodes) return state
  // Something else in the place of the list gives no rights, and must not keep the app from starting.
  if (state.user && codes && !Array.isArray(codes.customer_display)) {
    const user = { ...state.user, PrivilegeCodes: undefined }
    return { ...state, user, billPermission: getBillPermissions() }
  }
  return { ...state, billPermission: getBillPermissions(codes?.customer_display) }
}

/** Who is logged in, and how the requests about the account stand. */
export const userSlice: Slice<UserState> = {
  reducer: (state = INITIAL, action) => withRights(reducer(state, action), state),
  restateError: restateUserFailure,
  effect: userEffect,
}

type Root = { readonly user: UserState }
export const selectUser = (root: Root) => root.user.user
export const selectIsStoredUser = (root: Root) => root.user.isUnreached === true
export const selectHasLogin = (root: Root) => root.user.hasLogin
export const selectBillPermission = (root: Root) => root.user.billPermission
export const selectSubstation = (root: Root) => root.user.substation
export const selectTenants = (root: Root) => root.user.user?.tenants
/** One text for the rights, however the service sorts them. */
export const selectRights = (root: Root) =>
  [...(root.user.user?.PrivilegeCodes?.customer_display ?? [])].sort().join()
