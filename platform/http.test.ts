import { http, NETWORK_FAILURE } from './http'
import { sendRequest } from './sendRequest'

/** The phone's request object, as far as we use it; the tests play what the connection does. */
class Connection {
  static last: Connection
  upload = { onprogress: (_event: object) => {} }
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
  move(loaded: number) {
    this.upload.onprogress({ lengthComputable: true, loaded, total: 4 })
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
  http({
    url: 'https://a.example/api',
    method: 'post',
    headers: { cookie: 'dssession=1' },
    body: '{}',
  })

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

const VIDEO = { url: 'https://a.example/upload', method: 'post', body: new FormData() }

test('a slow upload may take long, and tells how far it is', async () => {
  const onProgress = jest.fn()
  const asked = sendRequest({ ...VIDEO, onProgress })
  const { last } = Connection
  for (const sent of [1, 2, 4]) {
    jest.advanceTimersByTime(100_000)
    last.move(sent)
  }
  Object.assign(last, { status: 413, responseText: 'too large' })
  last.onload()
  last.onloadend()
  expect(await asked).toMatchObject({ status: 413, text: 'too large' })
  expect(onProgress.mock.calls).toEqual([
    [1, 4],
    [2, 4],
    [4, 4],
  ])
  expect(jest.getTimerCount()).toBe(0)
})

test('an upload fails when nothing moves any more, or when it is cancelled', async () => {
  const stuck = sendRequest(VIDEO)
  Connection.last.move(1)
  jest.advanceTimersByTime(120_000)
  await expect(stuck).rejects.toThrow(NETWORK_FAILURE)

  const controller = new AbortController()
  const left = sendRequest({ ...VIDEO, signal: controller.signal })
  controller.abort()
  await expect(left).rejects.toThrow(NETWORK_FAILURE)
  const late = sendRequest({ ...VIDEO, signal: controller.signal })
  await expect(late).rejects.toThrow(NETWORK_FAILURE)
  expect(jest.getTimerCount()).toBe(0)
})
