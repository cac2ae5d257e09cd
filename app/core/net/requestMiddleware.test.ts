import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import type { ApiCall, ApiCallAction, AppAction } from '@/app/core/common/actions'
import type { Dispatch } from '@/app/core/common/store'
import { secureStore } from '@/app/core/session/secureStore'
import { defaultFetch } from './networkClient'
import { requestMiddleware } from './requestMiddleware'
import { cacheKey } from './responseCache'

jest.mock('./networkClient', () => ({ defaultFetch: jest.fn() }))

type Answer = Readonly<Record<'resolve' | 'reject', (outcome: unknown) => void>>

/** The answers that the service still owes, in the order of the requests. */
let owed: Answer[] = []
const seen: AppAction[] = []
const UNREADABLE = 'of an unknown form'
const store = createStore((_: unknown, action: AppAction) => {
  if (action.response === UNREADABLE) throw new TypeError('No list.')
  if (!action.type.startsWith('@@')) seen.push(action)
  return null
}, applyMiddleware(requestMiddleware))
const dispatch = store.dispatch as Dispatch

const load = (asked: ApiCall): ApiCallAction => ({ ...asked, road: 'load' })
const write = (asked: ApiCall): ApiCallAction => ({ ...asked, road: 'write' })
const call = (name: string, more: Partial<ApiCall> = {}): ApiCall => ({
  types: [`${name}_REQUEST`, `${name}_SUCCESS`, `${name}_FAILURE`],
  url: `/${name}`,
  ...more,
})
const LOGIN = write(call('LOGIN', { body: { user: 'li' } }))
const LOGOUT = write(
  call('LOGOUT', { types: ['LOGOUT_SUCCESS', 'LOGOUT_SUCCESS', 'LOGOUT_FAILURE'], body: {} }),
)
const types = () => seen.map(action => action.type)
const turn = () => new Promise(resolve => setTimeout(resolve))

async function answered(request: ReturnType<typeof load>, result: unknown): Promise<boolean> {
  const done = dispatch(request)
  await turn()
  owed.shift()!.resolve(result)
  return done
}

beforeEach(async () => {
  owed = []
  jest
    .mocked(defaultFetch)
    .mockImplementation(() => new Promise((resolve, reject) => owed.push({ resolve, reject })))
  await secureStore.setUser('{"Id":7}')
  await secureStore.setCustomerInfo({ id: 3 })
  dispatch({ type: 'NO_TOKEN' })
  seen.length = 0
})

test('a load shows its last answer at once, and then the fresh one', async () => {
  await answered(load(call('A')), ['old'])
  seen.length = 0

  const done = dispatch(load(call('A', { ticketId: 5 })))
  expect(seen.map(action => [action.type, action.response])).toEqual([
    ['A_REQUEST', undefined],
    ['A_SUCCESS', ['old']],
  ])
  owed.shift()!.reject({ Error: '500' })
  await done
  const failure = seen.at(-1)!
  expect(failure).toMatchObject({ type: 'A_FAILURE', error: { Error: '500' }, ticketId: 5 })
  expect(new Set(seen.map(action => action.requestId)).size).toBe(1)
})

test('a write reports only what the service has answered', async () => {
  await answered(write(call('W', { body: {} })), 'done')
  seen.length = 0
  void dispatch(write(call('W', { body: {} })))
  await turn()
  expect(types()).toEqual(['W_REQUEST'])
  expect(defaultFetch).toHaveBeenLastCalledWith({ url: '/W', verb: 'post', body: {} })
})

test('who asks hears whether it succeeded; what no slice can read is a failure', async () => {
  expect(await answered(write(call('W', { body: {} })), 'done')).toBe(true)
  jest.spyOn(console, 'warn').mockImplementation()
  expect(await answered(write(call('W', { body: {} })), UNREADABLE)).toBe(false)
  expect(seen.at(-1)).toMatchObject({ type: 'W_FAILURE', error: { Error: '503' } })

  const refused = dispatch(write(call('W')))
  owed.shift()!.reject({ Error: '4711' })
  expect(await refused).toBe(false)
})

test('whose session a request belongs to is for the client, and not for the slices', async () => {
  const session = Promise.resolve({ token: 'old', deviceId: 'd', customer: null })
  await answered(write(call('W', { session })), 'done')
  expect(defaultFetch).toHaveBeenLastCalledWith(expect.objectContaining({ session }))
  expect(seen.some(action => 'session' in action)).toBe(false)
})

test('nobody can write into an answer that others will get', async () => {
  await answered(load(call('A')), { rows: [{ name: 'pump' }] })
  const response = seen.at(-1)!.response as { rows: { name: string }[] }
  expect(Reflect.set(response.rows[0]!, 'name', 'spoilt')).toBe(false)
})

describe('an answer kept in the store', () => {
  const hierarchy = load(call('H', { url: '/bff/zt/rest/common/hierarchyListV2', body: {} }))

  test('comes back after the memory was emptied, unless the fresh one was faster', async () => {
    await answered(hierarchy, ['kept'])
    dispatch({ type: 'LOGOUT_SUCCESS' })
    seen.length = 0
    void dispatch(hierarchy)
    await turn()
    expect(seen.map(action => action.response)).toEqual([undefined, ['kept']])
    dispatch({ type: 'LOGOUT_SUCCESS' })
    seen.length = 0

    jest.mocked(defaultFetch).mockResolvedValueOnce(['fresh'])
    await dispatch(hierarchy)
    await turn()
    expect(seen.map(action => action.response)).toEqual([undefined, ['fresh']])
  })

  test('is written again only where it differs', async () => {
    const write = jest.spyOn(secureStore, 'setItem')
    for (const name of ['pump', 'pump', 'motor']) await answered(hierarchy, [{ name }])
    expect(write.mock.calls.map(([, text]) => text)).toEqual([
      '[{"name":"pump"}]',
      '[{"name":"motor"}]',
    ])
    write.mockRestore()
  })

  test('belongs to one user', async () => {
    await answered(hierarchy, ['kept'])
    dispatch({ type: 'LOGOUT_SUCCESS' })
    await secureStore.setUser('{"Id":8}')
    seen.length = 0
    void dispatch(hierarchy)
    await turn()
    expect(types()).toEqual(['H_REQUEST'])
  })
})

describe('across sessions', () => {
  test('a list that arrives after the logout lets nobody in', async () => {
    const list = dispatch(load(call('TENANT_LIST')))
    await turn()
    void dispatch(LOGOUT)
    owed[0]!.resolve({ data: [] })
    await list
    expect(types()).toEqual(['TENANT_LIST_REQUEST', 'LOGOUT_SUCCESS'])
  })

  test('the next user sees no remembered answer', async () => {
    await answered(load(call('A')), 'private')
    void dispatch(LOGOUT)
    seen.length = 0
    void dispatch(load(call('A')))
    await turn()
    expect(types()).toEqual(['A_REQUEST'])
  })

  test('a login under way survives the answer to the logout before it', async () => {
    const logout = dispatch(LOGOUT)
    const login = dispatch(LOGIN)
    owed[0]!.resolve(true)
    await logout
    owed[1]!.resolve({ Token: 't' })
    await login
    expect(types()).toEqual(['LOGOUT_SUCCESS', 'LOGIN_REQUEST', 'LOGIN_SUCCESS'])
  })

  test.each([
    ['refused', { Error: '401' }, ['USER_REQUEST', 'A_REQUEST', 'USER_FAILURE']],
    [
      'not reached',
      new Error('Network request failed'),
      ['USER_REQUEST', 'A_REQUEST', 'USER_FAILURE', 'A_SUCCESS'],
    ],
  ])('a user request that was %s decides about the others', async (_, why, expected) => {
    const user = dispatch(write(call('USER')))
    const other = dispatch(write(call('A')))
    owed[0]!.reject(why)
    await user
    owed[1]!.resolve(1)
    await other
    expect(types()).toEqual(expected)
  })
})

// The digest was worked out with Python's hashlib.
test('the order of a body’s fields does not matter to the memory', () => {
  const ask = (body: object) =>
    cacheKey(
      { url: '/bff/zt/rest/common/hierarchyListV2', verb: 'post', body },
      { userId: 7, customerId: 3 },
    )
  const key = '9d96a2fe7cc86e46375332914ed85f3c'
  expect(ask({ b: 1, a: [{ y: 2, x: 1 }] })).toBe(key)
  expect(ask({ a: [{ x: 1, y: 2 }], b: 1 })).toBe(key)
})
