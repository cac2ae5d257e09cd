/*
 * Follows a session through login, logout and the next start, with the app's real store and secure
 * storage code but a mocked network. Each test prepares what the phone has stored and what the
 * service answers, dispatches a user action, and then compares three places: the state, the
 * storage and the request that was sent. `loadUser` tells by its result where the user came from:
 * `fresh` from the service, `stored` from the phone, or `none`.
 */
import { loadUser, loginInfoChanged, logout } from '@/app/login/userActions'
import { setImageHost } from '@/app/core/common/hosts'
import { testReply } from '@/app/core/net/testReply'
import { isConnected } from '@/app/core/session/reachability'
import { secureStore } from '@/app/core/session/secureStore'
import { loginByPassword } from '@/app/core/session/userRequests'
import { http, type HttpReply } from '@/platform/http'
import { configureStore } from './configureStore'

jest.mock('@/platform/http', () => ({
  http: jest.fn(),
  NETWORK_FAILURE: 'Network request failed',
}))
jest.mock('@/app/core/session/reachability', () => ({ isConnected: jest.fn() }))

const HOST = 'https://cloud.example'
const USER = { Id: 7, Name: 'li', CustomerId: 3, tenantId: 9 }
const service = jest.mocked(http)
/**
 * Leaves requests unanswered until the returned function is called, so a test can look at the
 * state in between. The promise hands over its resolver as soon as it is built, so the answer can
 * be given at any time after this call.
 */
function pendingAnswer(): (answer: HttpReply) => void {
  let resolveAnswer = (_: HttpReply) => {}
  service.mockReturnValue(new Promise(resolve => (resolveAnswer = resolve)))
  return answer => resolveAnswer(answer)
}
/**
 * A short real delay, in which the promise chains of storage and requests can run on. Actions that
 * are dispatched without `await` need it before their traces can be checked.
 */
const turn = () => new Promise(resolve => setTimeout(resolve, 5))
const lastHeaders = () => service.mock.lastCall![0].headers!

let store: ReturnType<typeof configureStore>

/** A phone on which li has worked for the customer 3. */
async function signIn() {
  // Written straight to the storage, past the store: the state still knows no user until
  // `loadUser` reads this.
  await secureStore.setToken(' ; dssession=old;', 'jwt')
  await secureStore.setUser(JSON.stringify(USER))
  await secureStore.setCustomerInfo({ id: 3, tenantId: 9 })
}

// The storage outlives a single test, so each one begins by ending the session before it. The
// first store serves only for that action; the test itself gets a new one, with nothing left in
// its state.
beforeEach(async () => {
  setImageHost(HOST)
  service.mockReset()
  jest.mocked(isConnected).mockReturnValue(true)
  store = configureStore()
  store.dispatch({ type: 'NO_TOKEN' })
  await secureStore.setUser('null')
  store = configureStore()
})

test('a login stores its session, and the next request carries it', async () => {
  service.mockResolvedValue(testReply({ Result: USER, Error: '0' }, 200, 'dssession=new; Path=/'))
  store.dispatch(loginInfoChanged({ type: 'password', input: 'password', value: 'Abcdef1!' }))
  await store.dispatch(loginByPassword({ userName: 'li', password: 'cipher' }))

  const { user, login } = store.getState()
  // The tenant that the service names is kept a second time as `ownTenantId`, because `tenantId`
  // may later follow a customer chosen on the phone.
  expect(user).toMatchObject({ hasLogin: true, user: { Id: 7, ownTenantId: 9 } })
  expect(login.errCode).toBeNull()
  expect(JSON.parse((await secureStore.getItem('USERINFO'))!)).toMatchObject({ Id: 7 })
  await store.dispatch(loadUser())
  // Of the cookie `dssession=new; Path=/` only the name and value go back to the service, in the
  // form in which the token is stored.
  expect(lastHeaders().cookie).toBe(' ; dssession=new;')
})

test('a refused login shows its hint and no alert, another failure an alert', async () => {
  service.mockResolvedValueOnce(testReply({ Error: '050001212003' }))
  await store.dispatch(loginByPassword({ userName: 'li', password: 'cipher' }))
  // This code belongs to the login form, so it ends up in `errCode` and the error slot stays
  // empty. The code below has no hint there and reaches the slot as text, which is what opens an
  // alert.
  expect(store.getState()).toMatchObject({ error: null, login: { errCode: 'UserPasswordIssure' } })

  service.mockResolvedValueOnce(testReply({ Error: '050001212602' }))
  await store.dispatch(loginByPassword({ userName: 'li', password: 'cipher' }))
  expect(store.getState().error).toBe('该手机号在系统内未注册')
})

describe('logout', () => {
  test('ends the session here at once, and tells the service whose it was', async () => {
    await signIn()
    service.mockResolvedValue(testReply({ Result: USER, Error: '0' }))
    await store.dispatch(loadUser())
    // Noted from a request before the logout, since the stored key is gone by the time the headers
    // are compared.
    const { 'quarn-deviceid': deviceId } = lastHeaders()

    const answer = pendingAnswer()
    store.dispatch(logout())
    // Checked before anything is awaited and while the service still owes its answer: the logout
    // must not depend on the network.
    expect(store.getState().user).toMatchObject({ hasLogin: false, user: null })
    await turn()
    expect(await secureStore.getToken()).toBeNull()
    expect(service.mock.lastCall![0].body).toBe('{"userId":7}')
    // The storage is already empty here, yet the request still carries the old cookie, device,
    // tenant 9 and customer 3. It has to collect these before they are cleared, or the service
    // couldn't tell whose session ends.
    expect(lastHeaders()).toMatchObject({
      cookie: ' ; dssession=old;',
      'quarn-deviceid': deviceId,
      'x-tenant': '9',
      Generic_field: '3',
    })
    expect(await secureStore.getItem('DEVICEKEY')).toBeNull()
    answer(testReply({ Result: true }))
  })

  test('its answer leaves alone what the next user types', async () => {
    await signIn()
    const answer = pendingAnswer()
    store.dispatch(logout())
    await turn()
    // The next user is typing before the old logout is answered. An answer that reset the login
    // form would wipe out `wang`.
    store.dispatch(loginInfoChanged({ type: 'password', input: 'userName', value: 'wang' }))
    answer(testReply({ Result: true, Error: '0' }))
    await turn()
    expect(store.getState().login.password.userName).toBe('wang')
  })
})

describe('the session of the last start', () => {
  test('without one, the login shows and nothing is sent', async () => {
    expect(await store.dispatch(loadUser())).toBe('none')
    expect(store.getState().user.hasLogin).toBe(false)
    expect(service).not.toHaveBeenCalled()
  })

  // Each row gives a name, the service's behaviour, the result of `loadUser` and whether the
  // session lives on. Only a clear refusal or an answer without a user ends it; a lost connection,
  // 429, 500 or 502 says nothing about the session, so the stored user stays.
  test.each<[string, () => void, string, boolean]>([
    ['confirmed', () => service.mockResolvedValue(testReply({ Result: USER })), 'fresh', true],
    ['refused', () => service.mockResolvedValue(testReply({}, 401)), 'none', false],
    ['empty', () => service.mockResolvedValue(testReply({ retCode: '0000' })), 'none', false],
    [
      'not confirmed for want of a connection',
      () => service.mockRejectedValue(new Error('Network request failed')),
      'stored',
      true,
    ],
    ['not judged', () => service.mockResolvedValue(testReply({}, 500)), 'stored', true],
    [
      'not judged by a gateway that speaks JSON',
      () => service.mockResolvedValue(testReply({ code: 'E1', message: 'no upstream' }, 502)),
      'stored',
      true,
    ],
    [
      'not judged for haste',
      () => service.mockResolvedValue(testReply('"wait"', 429)),
      'stored',
      true,
    ],
    [
      'refused in words',
      () => service.mockResolvedValue(testReply({ Error: '050001212008' })),
      'none',
      false,
    ],
    ['opened offline', () => jest.mocked(isConnected).mockReturnValue(false), 'stored', true],
  ])('%s', async (_, prepare, arrival, hasLogin) => {
    await signIn()
    // The rows hold functions because `beforeEach` resets the mocks: an answer set while the table
    // was built would be lost by now.
    prepare()
    expect(await store.dispatch(loadUser())).toBe(arrival)
    expect(store.getState().user.hasLogin).toBe(hasLogin)
    // State and token must agree, or the next start would judge the session differently from this
    // one.
    expect(Boolean(await secureStore.getToken())).toBe(hasLogin)
  })

  test('the customer chosen on this phone goes before the one that the service names', async () => {
    await signIn()
    const record = { ...USER, CustomerId: 4, tenantId: 8 }
    service.mockResolvedValue(testReply({ Result: record }))
    const customers: unknown[] = []
    // Notes the customer after every action and not just at the end, so even a brief appearance of
    // the service's customer 4 would show up in the set.
    store.subscribe(() => customers.push(store.getState().user.user?.CustomerId))
    await store.dispatch(loadUser())
    expect(new Set(customers)).toEqual(new Set([undefined, 3]))
    // The tenant goes with the chosen customer, 9, while `ownTenantId` keeps the 8 from the
    // service's record.
    expect(store.getState().user.user).toMatchObject({ tenantId: 9, ownTenantId: 8 })
  })

  test('confirmed late: the stored user works on until the answer comes', async () => {
    await signIn()
    const answer = pendingAnswer()
    // Promises have to go on while the clock stands still, so the two queues that may carry them
    // stay real.
    jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick'] })
    void store.dispatch(loadUser())
    await jest.advanceTimersByTimeAsync(4900)
    expect(store.getState().user.hasLogin).toBeNull()
    // 4900 + 200 = 5100 ms: the limit for showing the stored user lies between the two checks, at
    // about five seconds.
    await jest.advanceTimersByTimeAsync(200)
    expect(store.getState().user).toMatchObject({ hasLogin: true, user: { Id: 7, CustomerId: 3 } })
    // The late refusal still counts, and takes back the login that was given meanwhile.
    answer(testReply({}, 401))
    await jest.advanceTimersByTimeAsync(0)
    jest.useRealTimers()
    expect(store.getState().user.hasLogin).toBe(false)
  })

  test('offline without a stored user, the login shows', async () => {
    // A token alone is not enough: `beforeEach` has left the stored user at `null`, so offline
    // there is nobody to show.
    await secureStore.setToken('token')
    jest.mocked(isConnected).mockReturnValue(false)
    expect(await store.dispatch(loadUser())).toBe('none')
    expect(store.getState().user.hasLogin).toBe(false)
  })
})
