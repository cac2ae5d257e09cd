import { getBaseUri } from '@/app/core/common/hosts'
import { secureStore } from '@/app/core/session/secureStore'
import { authHeaders } from './authHeaders'

test('the session goes to the host of the service only', async () => {
  await secureStore.setToken('session=7', 'jwt-7')
  const host = getBaseUri()
  expect(await authHeaders(`${host}/p/key`)).toEqual({
    cookie: 'session=7',
    Authorization: 'jwt-7',
    'quarn-deviceid': await secureStore.getDeviceId(),
  })
  for (const address of [
    'https://elsewhere.example/p/key',
    `${host}.evil.example/`,
    `${host}@evil`,
  ]) {
    expect(await authHeaders(address)).toEqual({})
  }
})
