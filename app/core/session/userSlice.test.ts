/*
 * Checks the user slice by running plain actions through its reducer and comparing the resulting
 * state, error texts and rights. Most cases begin with `ARRIVAL`, a user record from the service,
 * and add the action under test. The actions are written out by their type strings, so renaming a
 * request's type breaks these tests even where the code still agrees with itself.
 */
import type { AppAction } from '@/app/core/common/actions'
import { withName } from './userNames'
import { selectRights, userSlice, type UserState } from './userSlice'

/**
 * An action that no handler knows yields the initial state.
 */
const START = userSlice.reducer(undefined, { type: 'START' })
const after = (...actions: AppAction[]) => actions.reduce(userSlice.reducer, START)
/**
 * The record has no `HasAgreePrivacy`, which is why its arrival asks for consent. It also has no
 * `chosen`, so the customer it names, 3, counts until another is chosen.
 */
const ARRIVAL = {
  type: 'USER_SUCCESS',
  response: { Id: 7, CustomerId: 3, tenantId: 1, tenants: [{ id: 1 }, { id: 2 }] },
}

// Each row gives a title, the actions in order, and only those fields of the final state that
// matter to it.
test.each<[string, AppAction[], Partial<UserState>]>([
  ['a record lets its user in', [ARRIVAL], { hasLogin: true, showPrivacyDialog: true }],
  ['an empty answer logs out', [{ type: 'USER_SUCCESS', response: {} }], { hasLogin: false }],
  [
    'a stored record asks for no consent',
    [{ ...ARRIVAL, type: 'OFFLINE_USER' }],
    { hasLogin: true, showPrivacyDialog: false },
  ],
  [
    'a login by phone waits for the record',
    [{ type: 'LOGIN_SUCCESS', response: { Token: 't', Id: 7 } }],
    { hasLogin: null, user: null, fromLogin: true },
  ],
  [
    'a refusal logs out',
    [ARRIVAL, { type: 'USER_FAILURE', error: { Error: '401' } }],
    { hasLogin: false, user: null },
  ],
  [
    'a missing connection does not',
    [ARRIVAL, { type: 'USER_FAILURE', error: new Error('Network request failed') }],
    { hasLogin: true, isUnreached: true },
  ],
  [
    'a tenant list alone lets nobody in',
    [{ type: 'TENANT_LIST_SUCCESS', response: [{ id: 1 }] }],
    { hasLogin: null, user: null },
  ],
  [
    'a logout keeps nothing',
    [ARRIVAL, { type: 'LOAD_SELECT_PARTNER', partner: '5' }, { type: 'LOGOUT_SUCCESS' }],
    { hasLogin: false, user: null, partner: undefined, logoutTime: expect.any(Number) },
  ],
])('%s', (_, actions, expected) => {
  const state = after(...actions)
  for (const [field, value] of Object.entries(expected)) {
    // The field name is compared along with its value so that a failing row shows which field was
    // wrong.
    expect([field, state[field as keyof UserState]]).toEqual([field, value])
  }
})

// For the same user, Id 7, the held choice of customer 9 and tenant 2 replaces the 3 and 1 of the
// answer, while `ownTenantId` keeps the answer's 1. For Id 8 the held choice is ignored.
test('the chosen customer outlives a fresh record of the same user only', () => {
  const chosen = after(ARRIVAL, { type: 'USER_UPDATE_CUSTOMER_ID', data: 9, tenantId: 2 })
  const again = userSlice.reducer(chosen, ARRIVAL).user
  expect(again).toMatchObject({ CustomerId: 9, tenantId: 2, ownTenantId: 1 })
  const other = { ...ARRIVAL, response: { ...ARRIVAL.response, Id: 8 } }
  expect(userSlice.reducer(chosen, other).user).toMatchObject({ CustomerId: 3, tenantId: 1 })
})

// The answer asked for customer 3 is dropped because the user now holds 9, so the state keeps the
// earlier record, which has no rights. The answer asked for 9 is taken.
test('the rights at a customer that the user has left since do not count', () => {
  const chosen = after(ARRIVAL, { type: 'USER_UPDATE_CUSTOMER_ID', data: 9, tenantId: 2 })
  const rightsAt = (customerId: number) => {
    const PrivilegeCodes = { customer_display: [`at ${customerId}`] }
    const response = { ...ARRIVAL.response, PrivilegeCodes }
    const answer = { ...ARRIVAL, response, chosen: { Id: customerId } }
    return selectRights({ user: userSlice.reducer(chosen, answer) })
  }
  expect([rightsAt(3), rightsAt(9)]).toEqual(['', 'at 9'])
})

// Spreading the number 7 in `selectRights` would throw; the reducer takes the malformed rights out
// of the record first.
test('a number in the place of the rights gives none', () => {
  const response = { ...ARRIVAL.response, PrivilegeCodes: { customer_display: 7 } }
  expect(selectRights({ user: after({ ...ARRIVAL, response }) })).toBe('')
})

// Each row is wrapped in one more array because `test.each` spreads a row into arguments. The
// answered list replaces tenants 1 and 2 rather than joining them.
test.each([[[{ id: 4 }]], [{ data: [{ id: 4 }] }]])('tenants come as %j', response => {
  const state = after(ARRIVAL, { type: 'TENANT_LIST_SUCCESS', response })
  expect(state.user?.tenants).toEqual([{ id: 4 }])
})

// The tenant is read from the first customer row, so tenant 2 gets the list and tenant 1 stays as
// it was.
test('customers are filed under their tenant', () => {
  const customs = [{ id: 30, tenantId: 2 }]
  const state = after(ARRIVAL, { type: 'CUSTOMER_LIST_SUCCESS', response: customs })
  expect(state.user?.tenants).toEqual([{ id: 1 }, { id: 2, customs }])
})

// Profile codes match by their last five digits only when they are longer than five: 050001210025
// is found as 10025, but a bare 10025 comes back as the raw error. An `errCode` of undefined means
// the action never touched it; null means a password failure without a code for the screen.
test.each([
  ['USER_UPDATEPASS_FAILURE', '050001212003', null, 'SrcPassIssure'],
  ['USER_UPDATEPASS_FAILURE', '050001212602', '该手机号在系统内未注册', 'MobileNotReg'],
  ['USER_UPDATEPASS_FAILURE', { customErrorCode: 'tooWeak' }, null, 'tooWeak'],
  ['USER_UPDATEPASS_FAILURE', '999', '未知错误', null],
  ['USER_UPDATE_FAILURE', '050001210025', '用户名已存在', undefined],
  ['USER_UPDATE_FAILURE', '10025', { Error: '10025' }, undefined],
  ['CHANGE_PARTNER_FAILURE', '050001312905', '没有数据权限', undefined],
  ['UPLOAD_USER_ICON_FAILURE', '500', '上传图片失败', undefined],
])('%s with %j', (type, code, alert, errCode) => {
  const action = { type, error: { Error: code } }
  expect(userSlice.restateError?.(action, START)).toEqual(alert)
  expect(after(action).errCode).toBe(errCode)
})

test('nobody hears of a record that got lost, but of a refusal', () => {
  const lost = { type: 'USER_FAILURE', error: new Error('Network request failed') }
  const refused = { type: 'USER_FAILURE', error: { Error: '401' } }
  expect(userSlice.restateError?.(lost, START)).toBeNull()
  expect(userSlice.restateError?.(refused, START)).toBe(refused.error)
})

test('the newest of ten names stands first, and a known one keeps its place', () => {
  const ten = Array.from({ length: 10 }, (_, index) => `user${index}`)
  // `toBe` demands the very same array: a known name causes no copy.
  expect(withName(ten, 'user4')).toBe(ten)
  expect(withName(ten, 'li')).toEqual(['li', ...ten.slice(0, 9)])
})
