import { sureWrite } from './sureWrite'

const LOST = new Error('lost')
let sent = 0
/** The service's work orders; each try that arrives adds one. */
let held: string[] = []
beforeEach(() => {
  sent = 0
  held = []
})

const write = (arrives: boolean, answers: boolean, canLook = true) =>
  sureWrite({
    key: 'create a work order',
    async send() {
      sent += 1
      if (arrives) held.push('order')
      if (!answers) throw LOST
      return 'order'
    },
    async find() {
      if (!canLook) throw LOST
      return held[0]
    },
  })

test('a lost answer counts as done when the service holds the work', async () => {
  await expect(write(true, false)).resolves.toBe('order')
  expect(held).toHaveLength(1)
})

test('a lost request is a failure, and can be tried again at once', async () => {
  await expect(write(false, false)).rejects.toBe(LOST)
  await expect(write(true, true)).resolves.toBe('order')
})

test('where nobody knows, the user reads so, and the next try looks first', async () => {
  await expect(write(true, false, false)).rejects.toEqual({
    message: expect.stringContaining('may be done already'),
  })
  await expect(write(true, true)).resolves.toBe('order')
  expect(sent).toBe(1)
})

test('a refused look says why, and the next try still looks first', async () => {
  const ended = { Error: '401' }
  const send = jest.fn(() => Promise.reject(LOST))
  const find = jest.fn(() => Promise.reject(ended))
  const close = () => sureWrite({ key: 'close', send, find })
  await expect(close()).rejects.toBe(ended)
  await expect(close()).rejects.toBe(ended)
  expect(send).toHaveBeenCalledTimes(1)
})

test('a refusal is final', async () => {
  const refusal = { Error: '007' }
  const find = jest.fn()
  const send = () => Promise.reject(refusal)
  await expect(sureWrite({ key: 'x', send, find })).rejects.toBe(refusal)
  expect(find).not.toHaveBeenCalled()
})
