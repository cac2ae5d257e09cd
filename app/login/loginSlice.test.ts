/*
 * Runs plain actions through the slice's reducer and compares the state, and asks restateError
 * which text an alert would get. The actions are written out with their type strings, so the tests
 * also hold the names that the action creators use. Each test starts from the initial state unless
 * it passes another one.
 */
import type { AppAction } from '@/app/core/common/actions'
import { loginSlice, type LoginState } from './loginSlice'

const START = loginSlice.reducer(undefined, { type: 'START' })
/**
 * Applies the actions in order, each to the state that the one before it left.
 */
const after = (actions: AppAction[], state = START) => actions.reduce(loginSlice.reducer, state)
const typed = (type: 'password' | 'mobile', input: string, value: string) => ({
  type: 'LOGIN_INFO_CHANGED',
  data: { type, input, value },
})
/**
 * Without a host the sender stays off whatever the number is, so the phone tests begin with this.
 */
const HOST = typed('password', 'host', 'https://cloud.example')
const failure = (type: string, Error?: string, data?: object) => ({ type, error: { Error }, data })

// Exactly eleven digits pass: the second row has a letter, the third a twelfth digit.
test.each([
  ['13800138000', true],
  ['1380013800a', false],
  ['138001380001', false],
])('the phone number %s can get a code: %s', (phone, senderEnable) => {
  const { mobile } = after([HOST, typed('mobile', 'phoneNumber', phone)])
  expect(mobile.senderEnable).toBe(senderEnable)
})

test('a minute passes between two phone codes', () => {
  const tick = { type: 'COUNTER_CHANGED' }
  const sent = after([HOST, { type: 'AUTHCODE_SUCCESS' }])
  // The code sets the counter to 60, so 59 ticks leave 1.
  const nearly = after(Array(59).fill(tick), sent)
  expect(nearly.mobile).toMatchObject({ counter: 1, senderEnable: false })
  // A valid number typed during the countdown must not enable the sender early.
  const edited = after([typed('mobile', 'phoneNumber', '13800138000')], nearly)
  expect(edited.mobile.senderEnable).toBe(false)
  expect(after([tick], nearly).mobile).toMatchObject({ counter: '', senderEnable: true })
})

// The columns are the action, the service's code, the alert's text and the screen's code. A
// failure is told in one place: where the screen has a hint, the alert is null.
test.each<[string, string | undefined, unknown, string | null]>([
  ['LOGIN_FAILURE', '25510001', null, 'UserNameIssure'],
  ['LOGIN_FAILURE', '050001212003', null, 'UserPasswordIssure'],
  ['LOGIN_FAILURE', '050001212602', '该手机号在系统内未注册', null],
  ['LOGIN_FAILURE', undefined, 'Unknown Error', null],
  ['LOGIN_VERIFICODE_FAILURE', '050001212605', null, 'paddwordVerifiCodeError'],
])('%s %s', (type, code, alert, errCode) => {
  const action = failure(type, code)
  expect(loginSlice.restateError?.(action, START)).toEqual(alert)
  // The request sets isFetching in both forms, so there is something for the failure to clear.
  const state = after([{ type: 'LOGIN_REQUEST' }, action])
  expect(state.errCode).toBe(errCode)
  expect(state.password.isFetching || state.mobile.isFetching).toBe(false)
  // After a refused password login the same form can be sent again; a wrong picture code has to be
  // typed anew first.
  expect(state.password.submitEnable).toBe(type === 'LOGIN_FAILURE')
})

test.each([
  [
    'the reply',
    { Error: '403', response: { msg: '您所在的网络不允许登录' } },
    '您所在的网络不允许登录',
  ],
  ['nobody', { Error: '403', response: null }, 'Unknown Error'],
  ['the service, which is down', { Error: '503' }, '503'],
  ['a deleted account', { Error: '050009999008' }, expect.stringContaining('has been deleted')],
])('a refusal by status is explained by %s', (_, error, alert) => {
  expect(loginSlice.restateError?.({ type: 'LOGIN_FAILURE', error }, START)).toEqual(alert)
})

test('a failed host check is told by the page that asked', () => {
  const action = failure('LOGIN_VERIFICODE_FAILURE', '401', { isValid: true })
  expect(loginSlice.restateError?.(action, START)).toBeNull()
  // Only the picture code's state changes: no hint appears, and no button is touched.
  expect(after([action])).toEqual({ ...START, verifyCodePosting: 2 })
})

test('the reset by e-mail names the codes that its screen knows', () => {
  const known = failure('RESET_PASSWORD_FAILURE', '060001212020')
  // One digit off a known code: the screen gets null, and the error goes on to the alert
  // unchanged.
  const other = failure('RESET_PASSWORD_FAILURE', '060001212021')
  expect(after([known])).toMatchObject({ emailResetPosting: 2, resetErrorCode: '060001212020' })
  expect(after([other]).resetErrorCode).toBeNull()
  expect([known, other].map(action => loginSlice.restateError?.(action, START))).toEqual([
    null,
    other.error,
  ])
})

describe('after a login', () => {
  const login = (password: string) =>
    after([
      HOST,
      typed('password', 'userName', 'li'),
      typed('password', 'password', password),
      { type: 'LOGIN_BY_PASSWORD_SUCCESS' },
    ])
  // What startOver has to give: the initial state with the host in both forms.
  const started: LoginState = after([HOST])

  test('a good password leaves the form empty, with its host', () => {
    // The blank at the end is typed on purpose: the password is judged without it, as it was sent.
    expect(login('Abcdef1! ')).toEqual(started)
  })

  test.each(['abcdefg1', 'Abcde,1!', 'Abc ef1!'])('%s has to be changed', weak => {
    const { errCode, password } = login(weak)
    expect(errCode).toBe('mustChangePassword')
    // The user goes on with this form, so name and password have to survive.
    expect(password).toMatchObject({ userName: 'li', password: weak, submitEnable: true })
  })
})

test.each([
  ['resetname', { userName: 'li', password: '' }],
  ['resetphone', { userName: '', password: '' }],
  ['clean', { userName: 'li', password: 'x' }],
])('the reset %s', (type, left) => {
  const filled = after([typed('password', 'userName', 'li'), typed('password', 'password', 'x')])
  expect(after([{ type: 'LOGIN_INFO_RESET', data: { type } }], filled).password).toMatchObject(left)
})
