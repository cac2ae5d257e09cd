import * as platform from '@/platform/secureStore'
import { settings } from '@/platform/settings'

jest.mock('@/platform/random', () => ({
  randomBytes: (count: number) => crypto.getRandomValues(new Uint8Array(count)),
}))

type Module = typeof import('./secureStore')
/** The module as after a start of the app: memory is empty, what was stored is there. */
function restart(): Module['secureStore'] {
  let store!: Module['secureStore']
  jest.isolateModules(() => {
    jest.doMock('@/platform/secureStore', () => platform)
    store = jest.requireActual<Module>('./secureStore').secureStore
  })
  return store
}

const later = () => new Promise(resolve => setTimeout(resolve, 5))
const { writeSecret, readSecret } = platform
const slowWrites = () =>
  jest.spyOn(platform, 'writeSecret').mockImplementation(async (key, value) => {
    await later()
    await writeSecret(key, value)
  })
const slowReads = () =>
  jest.spyOn(platform, 'readSecret').mockImplementation(async key => {
    const value = await readSecret(key)
    await later()
    return value
  })

afterEach(() => jest.restoreAllMocks())

describe('the session', () => {
  test('a logout wins over the login whose token is still being written', async () => {
    slowWrites()
    const store = restart()
    void store.setToken('old', 'jwt')
    await store.removeToken()
    await expect(store.getToken()).resolves.toBeNull()
    await expect(platform.readSecret('TOKENKEY')).resolves.toBeNull()
  })

  test('a login wins over the logout before it, and over a read under way', async () => {
    const store = restart()
    await store.setToken('old')
    slowReads()
    const read = store.getToken()
    void store.removeToken()
    const login = store.setToken('new')
    await Promise.all([read, login])
    expect(store.getOssToken()).toBe('new')
    await expect(restart().getToken()).resolves.toBe('new')
  })

  test('is written only once its user is', async () => {
    await restart().setUser('{"Id":7}')
    slowWrites().mockImplementationOnce(async (key, value) => {
      await new Promise(resolve => setTimeout(resolve, 20))
      await writeSecret(key, value)
    })
    const store = restart()
    void store.setUser('{"Id":8}')
    await store.setToken('of user 8')
    await expect(readSecret('USERINFO')).resolves.toBe('{"Id":8}')
  })

  test('a demonstration leaves nothing behind', async () => {
    const store = restart()
    await store.removeToken()
    await store.setToken('demo', 'jwt', true)
    await expect(store.getToken()).resolves.toBe('demo')
    await expect(restart().getToken()).resolves.toBeNull()
  })
})

describe('the device id', () => {
  test('is made once, and stays until it is removed', async () => {
    const store = restart()
    const [id, same] = await Promise.all([store.getDeviceId(), store.getDeviceId()])
    expect(id).toMatch(/^[0-9A-F]{32}$/)
    expect(same).toBe(id)
    await expect(restart().getDeviceId()).resolves.toBe(id)

    slowReads()
    const next = restart()
    const asked = next.getDeviceId()
    void next.removeDeviceId()
    await expect(asked).resolves.not.toBe(id)
  })
})

describe('the current customer', () => {
  test('survives a restart in its stored form', async () => {
    await restart().setCustomerInfo({ id: 3, name: '城南', tenantId: 9, RootId: 1 })
    const store = restart()
    await expect(store.getCustomerId()).resolves.toBe(3)
    const record = { Id: 3, Name: '城南', TenantId: 9, RootId: 1 }
    await expect(store.getCustomer()).resolves.toEqual(record)
  })

  test('removed while it was read, it does not come back', async () => {
    await restart().setCustomerInfo({ id: 3 })
    slowReads()
    const store = restart()
    const read = store.getCustomer()
    void store.removeCustomerId()
    await expect(read).resolves.toBeNull()
    await expect(store.getCustomerId()).resolves.toBe(0)
  })

  test('a text that is no JSON counts as none', async () => {
    await platform.writeSecret('CurrentCustomer', '{')
    await expect(restart().getCustomer()).resolves.toBeNull()
  })
})

test('the server host is the production one until another is stored', async () => {
  const store = restart()
  const hosts: string[] = []
  store.getOssBucket(host => hosts.push(host))
  await later()
  await store.setOssBucket('http://10.0.0.5:8080')
  const next = restart()
  hosts.push(next.getOssBucket(host => hosts.push(host)))
  await later()
  const { productionHost } = settings
  expect(hosts).toEqual([productionHost, productionHost, 'http://10.0.0.5:8080'])
})

test('the stored user is read only for a callback', async () => {
  await restart().setUser('{"Id":7}')
  const store = restart()
  expect(store.getUser()).toBeNull()
  const seen = jest.fn()
  store.getUser(seen)
  await later()
  expect(seen).toHaveBeenCalledWith({ Id: 7 })
})

test('a store that cannot be read is asked again, and a logout in between counts', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  await restart().setToken('kept')
  const locked = () => jest.spyOn(platform, 'readSecret').mockRejectedValueOnce(new Error('locked'))
  locked()
  await expect(restart().getToken()).resolves.toBe('kept')
  locked()
  const store = restart()
  const read = store.getToken()
  void store.removeToken()
  await expect(read).resolves.toBeNull()
})
