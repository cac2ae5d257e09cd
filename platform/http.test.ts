import { http, NETWORK_FAILURE } from './http'

/** The phone's request object, as far as `http` uses it; it plays what the connection does. */
class Connection {
  static last: Connection
  readonly headers: Record<string, string> = {}
  withCredentials = true
  status = 0
  responseText = ''
  onload = () => {}
  onloadend = () => {}
  open = jest.fn()
  send = jest.fn()
  constructor() {
    Connection.last = this
  }
  setRequestHeader(name: string, value: string) {
    this.headers[name] = value
  }
  getResponseHeader = (name: string) => (name === 'Set-Cookie' ? 'dssession=1; Path=/, a=2' : null)
  abort() {
    this.onloadend()
  }
}

const realRequest = global.XMLHttpRequest
beforeEach(() => {
  jest.useFakeTimers()
  global.XMLHttpRequest = Connection as unknown as typeof XMLHttpRequest
})
afterEach(() => {
  jest.useRealTimers()
  global.XMLHttpRequest = realRequest
})

const ask = () =>
  http({ url: 'https://a.example/api', method: 'post', headers: { cookie: 'dssession=1' }, body: '{}' })

test('a reply of any status is one, and the cookies are ours alone', async () => {
  const asked = ask()
  const { last } = Connection
  expect(last.open).toHaveBeenCalledWith('POST', 'https://a.example/api')
  expect(last).toMatchObject({ withCredentials: false, headers: { cookie: 'dssession=1' } })
  Object.assign(last, { status: 404, responseText: 'gone' })
  last.onload()
  last.onloadend()

  const reply = await asked
  expect([reply.status, await reply.text()]).toEqual([404, 'gone'])
  expect(reply.header('Set-Cookie')).toContain('dssession=1;')
  expect(jest.getTimerCount()).toBe(0)
})

test('a connection that breaks within the text is a failure', async () => {
  const asked = ask()
  Object.assign(Connection.last, { status: 200, responseText: '{"Result":' })
  Connection.last.onloadend()
  await expect(asked).rejects.toThrow(NETWORK_FAILURE)
})

test('a host that says nothing is given up', async () => {
  const asked = ask()
  jest.advanceTimersByTime(120_000)
  await expect(asked).rejects.toThrow(NETWORK_FAILURE)
})
