/*
 * Runs `sendForm` against a fake request and fake timers, so that minutes of waiting pass at once.
 * Each call creates a `Connection`, which the tests reach through `last` to play progress, loading
 * or silence.
 */
import { NETWORK_FAILURE } from './http'
import { sendForm } from './sendForm'

/** The phone's request object, as far as `sendForm` uses it; the tests play what the connection does. */
class Connection {
  static last: Connection
  upload = { onprogress: (_event: object) => {} }
  status = 0
  responseText = ''
  onload = () => {}
  onloadend = () => {}
  open = jest.fn()
  send = jest.fn()
  setRequestHeader = jest.fn()
  constructor() {
    Connection.last = this
  }
  abort() {
    // Like the real request, an abort ends in `onloadend`, which is where `sendForm` rejects.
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

const REQUEST = { url: 'https://a.example/upload', form: new FormData() }

test('a slow upload may take long, and tells how far it is', async () => {
  const onProgress = jest.fn()
  const asked = sendForm({ ...REQUEST, onProgress })
  const { last } = Connection
  for (const sent of [1, 2, 4]) {
    // Three waits of 100 seconds exceed the patience of 120 together, but each movement starts it
    // anew.
    jest.advanceTimersByTime(100_000)
    last.move(sent)
  }
  Object.assign(last, { status: 413, responseText: 'too large' })
  last.onload()
  // It follows `onload` in a real request too; its rejection must not change the settled reply.
  last.onloadend()
  expect(await asked).toMatchObject({ status: 413, text: 'too large' })
  expect(onProgress.mock.calls).toEqual([[1, 4], [2, 4], [4, 4]])
  expect(jest.getTimerCount()).toBe(0)
})

test('it fails when nothing moves any more, or when it is cancelled', async () => {
  const stuck = sendForm(REQUEST)
  Connection.last.move(1)
  // Counted from the last movement, this is just enough for the timer to abort.
  jest.advanceTimersByTime(120_000)
  await expect(stuck).rejects.toThrow(NETWORK_FAILURE)

  const controller = new AbortController()
  const left = sendForm({ ...REQUEST, signal: controller.signal })
  controller.abort()
  await expect(left).rejects.toThrow(NETWORK_FAILURE)
  // This signal is aborted beforehand, so no event will come and `sendForm` has to check it
  // itself.
  await expect(sendForm({ ...REQUEST, signal: controller.signal })).rejects.toThrow(NETWORK_FAILURE)
  expect(jest.getTimerCount()).toBe(0)
})
