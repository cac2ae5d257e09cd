import { payloadOf, type AppAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { Slice } from '@/app/core/common/slices'
import { getBillPermissions, type BillPermissions } from './billPermissions'
import type { CurrentCustomer } from './secureStoreCustomer'
import type { Substation } from './substation'
import { isDemoLogin, userEffect } from './userEffects'
import { isUnreached, passwordFailure, restateUserFailure } from './userFailures'
import { asList, asRecord, userIdOf, userOfLogin, withOwnTenant } from './userRecord'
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
  /** The last request for the user's record got no answer that could be read. */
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
function withChoice(user: UserRecord, held: UserRecord | null, action: AppAction): UserRecord {
  if (held?.CustomerId && userIdOf(held) === userIdOf(user)) {
    return { ...user, CustomerId: held.CustomerId, tenantId: held.tenantId }
  }
  const chosen = action.chosen as CurrentCustomer | null | undefined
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

function reduceArrivals(state: UserState, action: AppAction): UserState {
  switch (action.type) {
    case 'NO_TOKEN':
    case 'LOGOUT_SUCCESS':
      return loggedOut()
    case 'USER_FAILURE':
      return isUnreached(action) ? { ...state, isFetching: false, isUnreached: true } : loggedOut()
    case 'USER_REQUEST':
      return { ...state, isFetching: true, isUnreached: false }
    case 'USER_SUCCESS':
    case 'OFFLINE_USER': {
      const user = asRecord(payloadOf<UserRecord>(action))
      const mustAgree = action.type === 'USER_SUCCESS' && user?.HasAgreePrivacy !== true
      return arrived(state, user && withChoice(withOwnTenant(user), state.user, action), mustAgree)
    }
    case 'LOGIN_SUCCESS':
      return { ...state, fromLogin: true }
    case 'LOGIN_BY_PASSWORD_SUCCESS': {
      const answer = asRecord(payloadOf<LoginAnswer>(action))
      const user = answer && userOfLogin(answer)
      const isDemoUser = Boolean(answer?.Token) && isDemoLogin(action)
      return arrived({ ...state, fromLogin: true }, user, true, isDemoUser)
    }
    case 'TENANT_LIST_SUCCESS':
      return takeTenants(state, action)
    case 'CUSTOMER_LIST_SUCCESS':
      return takeCustomers(state, action)
    case 'USER_UPDATE_CUSTOMER_ID': {
      const { data, tenantId } = action as AppAction & { data?: Id; tenantId?: Id }
      return state.user ? { ...state, user: { ...state.user, CustomerId: data, tenantId } } : state
    }
    default:
      return state
  }
}

function reduceAccount(state: UserState, action: AppAction): UserState {
  switch (action.type) {
    case 'USER_UPDATEPASS_REQUEST':
      return { ...state, isFetching: true }
    case 'USER_UPDATEPASS_SUCCESS':
      return { ...state, isFetching: false, errCode: 'changePasswordDone', postState: 'failure' }
    case 'USER_UPDATEPASS_FAILURE': {
      const errCode = passwordFailure(action).screen ?? null
      return { ...state, isFetching: false, errCode, postState: 'failure' }
    }
    case 'USER_UPDATEPASS_CLEAN_ERROR':
      return { ...state, errCode: null, postState: 'posting' }
    case 'USER_UPDATE_REQUEST':
      return { ...state, updateUserPosting: true }
    case 'USER_UPDATE_SUCCESS': {
      const answer = payloadOf<UserRecord>(action)
      const user = userIdOf(answer) === undefined ? state.user : answer!
      return { ...state, updateUserPosting: false, user }
    }
    case 'USER_UPDATE_FAILURE':
      return { ...state, updateUserPosting: false }
    case 'UPLOAD_USER_ICON_REQUEST':
      return { ...state, uploadUserIconPosting: 1, iconKey: null }
    case 'UPLOAD_USER_ICON_SUCCESS':
      return { ...state, uploadUserIconPosting: 0, iconKey: payloadOf<string>(action) }
    case 'UPLOAD_USER_ICON_FAILURE':
      return { ...state, uploadUserIconPosting: 2 }
    default:
      return state
  }
}

function reduceChoices(state: UserState, action: AppAction): UserState {
  switch (action.type) {
    case 'LOGIN_SAVE_USERNAME':
      return { ...state, isCanSaveUserName: action.data === true }
    case 'AGREE_PRIVACY_REQUEST':
    case 'AGREE_PRIVACY_SUCCESS':
      return { ...state, showPrivacyDialog: false }
    case 'AGREE_PRIVACY_FAILURE':
      return { ...state, showPrivacyDialog: true }
    case 'CHANGE_PARTNER_REQUEST':
      return { ...state, changePartnerPosting: 1 }
    case 'CHANGE_PARTNER_SUCCESS':
      return { ...state, changePartnerPosting: 0 }
    case 'CHANGE_PARTNER_FAILURE':
      return { ...state, changePartnerPosting: 2 }
    case 'LOAD_SELECT_PARTNER':
      return { ...state, partner: action.partner as string | null }
    case 'USER_HIERARCHY_SUCCESS':
      return { ...state, userHierarchyPath: payloadOf(action) ?? state.userHierarchyPath }
    case 'LOAD_SUBSTATION':
    case 'SET_SUBSTATION':
      return { ...state, substation: action.data as Substation | null }
    case 'TIMEOUT_ALERT':
      return { ...state, timeout: true }
    case 'CLEAR_TIMEOUT_ALERT':
      return { ...state, timeout: false }
    default:
      return state
  }
}

/** Rights come with the record, whichever answer brought it. */
function withRights(state: UserState, before: UserState): UserState {
  const codes = state.user?.PrivilegeCodes
  if (codes === before.user?.PrivilegeCodes) return state
  return { ...state, billPermission: getBillPermissions(codes?.customer_display) }
}

/** Who is logged in, and how the requests about the account stand. */
export const userSlice: Slice<UserState> = {
  reducer(state = INITIAL, action) {
    const next = reduceChoices(reduceAccount(reduceArrivals(state, action), action), action)
    return withRights(next, state)
  },
  restateError: restateUserFailure,
  effect: userEffect,
}

type Root = { readonly user: UserState }
export const selectUser = (root: Root) => root.user.user
export const selectHasLogin = (root: Root) => root.user.hasLogin
export const selectBillPermission = (root: Root) => root.user.billPermission
export const selectSubstation = (root: Root) => root.user.substation
export const selectTenants = (root: Root) => root.user.user?.tenants
/** One text for the rights, however the service sorts them. */
export const selectRights = (root: Root) =>
  [...(root.user.user?.PrivilegeCodes?.customer_display ?? [])].sort().join()
