import { setImageHost } from '@/app/core/common/hosts'
import { http, type HttpReply, type HttpRequest } from '@/platform/http'
import { secureStore } from '@/app/core/session/secureStore'
import { callerSession, defaultFetch } from './networkClient'
import { calcSignature, getUriHmac } from './signature'
import { testReply } from './testReply'

jest.mock('@/platform/http', () => ({
  http: jest.fn(),
  NETWORK_FAILURE: 'Network request failed',
}))
jest.mock('@/platform/deviceInfo', () => ({ osName: 'android', osVersion: '14' }))
const sentTo = jest.mocked(http)

const HOST = 'https://cloud.example'
const requests = (): HttpRequest[] => sentTo.mock.calls.map(([request]) => request)

beforeEach(() => {
  jest.useFakeTimers()
  sentTo.mockReset().mockResolvedValue(testReply({ data: 1 }))
  setImageHost(HOST)
})
afterEach(() => jest.useRealTimers())

test('signs the very text that it sends, and says who asks', async () => {
  await secureStore.setToken(' ; dssession=a; Max-Age=1800,b=1800,', 'jwt')
  await secureStore.setCustomerInfo({ id: 3, tenantId: 9 })
  await defaultFetch({ url: '/qoxapi/api/x', verb: 'post', body: { b: 1, a: 'é/', c: undefined } })

  const [{ url, body, headers = {} }] = requests() as [HttpRequest]
  expect(body).toBe('{"b":1,"a":"é/"}')
  expect(headers).toMatchObject({
    'x-tenant': '9',
    Generic_field: '3',
    cookie: ' ; dssession=a; Max-Age=1800; b=1800,',
    'quarn-deviceid': await secureStore.getDeviceId(),
    hmac: getUriHmac(url, Number(headers.timestamp), 'post', body),
    'X-Signature': calcSignature(url, body),
  })
  expect(headers['User-Agent']).toMatch(/^Corvane\/\S* android\/14$/)
})

test('leaves out a session and a customer that there are not', async () => {
  await Promise.all([secureStore.removeToken(), secureStore.removeCustomerId()])
  await defaultFetch({ url: '/a', verb: 'get' })
  const names = Object.keys(requests()[0]!.headers!)
  expect(names.filter(name => /cookie|tenant|Generic/.test(name))).toEqual([])
})

test('can speak for the session that has just ended', async () => {
  await secureStore.setToken('ended')
  const session = callerSession()
  void secureStore.removeToken()
  await defaultFetch({ url: '/logout', verb: 'post', body: {}, session })
  expect(requests()[0]!.headers).toMatchObject({ cookie: 'ended' })
})

test('answers true for a reply without content', async () => {
  sentTo.mockResolvedValue(testReply('', 204))
  await expect(defaultFetch({ url: '/a', verb: 'get' })).resolves.toBe(true)
})

test.each([
  [{ why: 'old' }, { why: 'old' }],
  ['<html>', null],
])('a refusal with the body %j keeps its status', async (body, response) => {
  sentTo.mockResolvedValue(testReply(body, 401))
  const refusal = { Result: false, Error: '401', response, url: `${HOST}/a`, httpStatus: 401 }
  await expect(defaultFetch({ url: '/a', verb: 'get' })).rejects.toEqual(refusal)
})

test('a page in place of an answer is a fault of the service or of the way to it', async () => {
  sentTo.mockResolvedValueOnce(testReply('<html>', 502))
  await expect(defaultFetch({ url: '/a', verb: 'get' })).rejects.toMatchObject({ Error: '503' })
  sentTo.mockResolvedValueOnce(testReply('<html>'))
  await expect(defaultFetch({ url: '/a', verb: 'get' })).rejects.toThrow('Network request failed')
})

test.each([
  [2000, []],
  [2001, ['timeout=2&real=2001']],
  [10_001, ['timeout=10&real=10001']],
  [20_001, ['timeout=20']],
])('an answer after %i ms is reported as %j', async (elapsed, queries) => {
  const slow = new Promise<HttpReply>(resolve =>
    setTimeout(() => resolve(testReply({ data: 1 })), elapsed),
  )
  sentTo.mockReturnValueOnce(slow)
  const answer = defaultFetch({ url: '/a?b=%E6%88%BF', verb: 'get' })
  await jest.advanceTimersByTimeAsync(elapsed)
  await answer
  expect(
    requests()
      .slice(1)
      .map(({ url }) => url),
  ).toEqual(queries.map(query => `${HOST}/bff/zt/rest/mobile/log?${query}&url=${HOST}/a?b=房`))
})

test('a request that failed is not reported as slow', async () => {
  sentTo.mockRejectedValueOnce(new Error('Network request failed'))
  await expect(defaultFetch({ url: '/a', verb: 'get' })).rejects.toThrow('Network request failed')
  await jest.advanceTimersByTimeAsync(30_000)
  expect(requests()).toHaveLength(1)
})

test('the development log holds no secret', async () => {
  const log = jest.spyOn(console, 'info').mockImplementation(() => {})
  await secureStore.setToken('SECRET-cookie', 'SECRET-jwt')
  const Result = { Name: 'li', apiToken: 'SECRET', Token: 'SECRET' }
  sentTo.mockResolvedValue(testReply({ Result }))
  await defaultFetch({ url: '/login', verb: 'post', body: { name: 'li', password: 'SECRET' } })
  const text = JSON.stringify(log.mock.calls)
  expect(text).toContain('"Name":"li"')
  expect(text).not.toContain('SECRET')
})
