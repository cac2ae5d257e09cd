import { isConnected } from '@/app/core/session/reachability'
import { beginSession } from '@/app/core/session/sessionEpoch'
import { NETWORK_FAILURE } from '@/platform/networkFailure'
import { sureWrite, type Traces } from './sureWrite'

jest.mock('@/app/core/session/reachability', () => ({ isConnected: jest.fn(() => true) }))
jest.mock('@/platform/secureStore')

const LOST = new Error('lost')
const MAYBE = { message: expect.stringContaining('may be done already') }
const never = () => new Promise<never>(() => {})

let sent: string[] = []
/** The service's work orders. */
let held: string[] = []
let work = 0
beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'warn').mockImplementation()
  sent = []
  held = []
  work += 1
})
afterEach(() => jest.useRealTimers())

const lookFor = (text: string) => async () => (held.includes(text) ? text : undefined)

/** Tries to create one order; `answer` is what becomes of the request. */
const create = (
  answer: () => Promise<string>,
  text = 'pump',
  traces: Partial<Traces<string>> = {},
) =>
  sureWrite({
    key: `order ${work}`,
    send() {
      sent.push(text)
      return answer()
    },
    find: lookFor(text),
    ...traces,
  })

const arrives =
  (text: string, answers = true) =>
  async () => {
    held.push(text)
    if (!answers) throw LOST
    return text
  }
const lost = () => Promise.reject(LOST)

test('a lost answer counts as done when the service holds the work', async () => {
  await expect(create(arrives('pump', false))).resolves.toBe('pump')
})

test('a request that arrives after the look is found by the next try', async () => {
  await expect(create(lost)).rejects.toBe(LOST)
  held.push('pump')
  await expect(create(arrives('pump'))).resolves.toBe('pump')
  expect(sent).toHaveLength(1)
})

test('it is amended where its words have changed since, also when that answer gets lost', async () => {
  const amend = (answers: boolean) => ({
    async amend(found: string) {
      held[held.indexOf(found)] = 'two pumps'
      if (!answers) throw LOST
      return 'two pumps'
    },
  })
  await expect(create(lost)).rejects.toBe(LOST)
  held.push('pump')
  await expect(create(lost, 'two pumps', amend(false))).rejects.toEqual(MAYBE)
  await expect(create(lost, 'two pumps', amend(true))).resolves.toBe('two pumps')
  expect({ sent, held }).toEqual({ sent: ['pump'], held: ['two pumps'] })
})

test('where nobody knows, the user reads so, and the next try looks first', async () => {
  await expect(create(arrives('pump', false), 'pump', { find: lost })).rejects.toEqual(MAYBE)
  const ended = { Error: '401' }
  const refused = { find: () => Promise.reject(ended) }
  await expect(create(lost, 'pump', refused)).rejects.toBe(ended)
  await expect(create(lost)).resolves.toBe('pump')
  expect(sent).toHaveLength(1)
})

test('on a silent line the request goes on, and the next try waits for it', async () => {
  let answer = (_order: string) => {}
  const slow = create(() => new Promise(resolve => (answer = resolve)))
  const first = expect(slow).rejects.toEqual(MAYBE)
  await jest.advanceTimersByTimeAsync(20_000)
  await first

  const second = expect(create(lost)).rejects.toEqual(MAYBE)
  await jest.advanceTimersByTimeAsync(20_000)
  await second

  const third = create(lost)
  held.push('pump')
  answer('pump')
  await expect(third).resolves.toBe('pump')
  expect(sent).toHaveLength(1)
})

test('a request that arrives while the next try looks is not sent again', async () => {
  let arrive = () => {}
  const hangs = () =>
    new Promise<string>(resolve => {
      arrive = () => resolve(arrives('pump')())
    })
  const first = expect(create(hangs)).rejects.toEqual(MAYBE)
  await jest.advanceTimersByTimeAsync(20_000)
  await first

  const find = async () => {
    const found = await lookFor('pump')()
    arrive()
    // A long list comes slowly.
    await new Promise(resolve => setTimeout(resolve, 1000))
    return found
  }
  const second = expect(create(arrives('pump'), 'pump', { find })).rejects.toEqual(MAYBE)
  await jest.advanceTimersByTimeAsync(21_000)
  await second
  await expect(create(lost)).resolves.toBe('pump')
  expect({ sent, held }).toEqual({ sent: ['pump'], held: ['pump'] })
})

test('a look is as patient after many tries as after the first', async () => {
  for (let tries = 0; tries < 20; tries += 1) {
    await expect(create(lost, 'pump', { find: lost })).rejects.toEqual(MAYBE)
  }
  held.push('pump')
  const find = () =>
    new Promise<string>(resolve => {
      setTimeout(resolve, 9000, 'pump')
    })
  const order = create(lost, 'pump', { find })
  const outcome = expect(order).resolves.toBe('pump')
  await jest.advanceTimersByTimeAsync(9000)
  await outcome
})

test('an answer that comes before the look has ended counts', async () => {
  const late = () => new Promise<string>(resolve => setTimeout(resolve, 25_000, 'pump'))
  const order = create(late, 'pump', { find: never })
  await jest.advanceTimersByTimeAsync(30_000)
  await expect(order).resolves.toBe('pump')

  // The look that it outran makes nobody wait longer the next time.
  const next = expect(create(never, 'pump', { find: never })).rejects.toEqual(MAYBE)
  await jest.advanceTimersByTimeAsync(30_000)
  await next
})

test('work that resumes after the end of the app looks first', async () => {
  held.push('pump')
  await expect(create(arrives('pump'), 'pump', { isResumed: true })).resolves.toBe('pump')
  expect(sent).toHaveLength(0)

  const amend = async (found: string) => (held[held.indexOf(found)] = 'two pumps')
  const then = { isResumed: true, sentThen: [lookFor('pump')], amend }
  await expect(create(arrives('two pumps'), 'two pumps', then)).resolves.toBe('two pumps')
  expect({ sent, held }).toEqual({ sent: [], held: ['two pumps'] })
})

test('work that resumes is found in a slow list, too', async () => {
  const find = () =>
    new Promise<string>(resolve => {
      setTimeout(resolve, 15_000, 'pump')
    })
  const resume = () => create(arrives('pump'), 'pump', { isResumed: true, find })
  const first = expect(resume()).rejects.toEqual(MAYBE)
  await jest.advanceTimersByTimeAsync(10_000)
  await first
  const second = expect(resume()).resolves.toBe('pump')
  await jest.advanceTimersByTimeAsync(15_000)
  await second
})

test('a slow list keeps its time after a refusal', async () => {
  // Nothing of the earlier run can arrive any more.
  const clock = jest.spyOn(performance, 'now').mockReturnValue(Infinity)
  const refusal = { code: 'E1' }
  const find = () =>
    new Promise<undefined>(resolve => {
      setTimeout(resolve, 15_000)
    })
  for (const outcome of [MAYBE, refusal, refusal]) {
    const order = create(() => Promise.reject(refusal), 'pump', { isResumed: true, find })
    const ended = expect(order).rejects.toEqual(outcome)
    await jest.advanceTimersByTimeAsync(15_000)
    await ended
  }
  clock.mockRestore()
})

test('a change of what an earlier run has made is waited for, and found', async () => {
  held.push('pump')
  let arrive = () => {}
  const amendTo = (text: string) => (found: string) =>
    new Promise<string>(resolve => {
      arrive = () => resolve((held[held.indexOf(found)] = text))
    })
  const resume = (text: string) =>
    create(arrives(text), text, {
      isResumed: true,
      sentThen: [lookFor('pump')],
      amend: amendTo(text),
    })
  const isUnknown = async (order: Promise<string>) => {
    const outcome = expect(order).rejects.toEqual(MAYBE)
    await jest.advanceTimersByTimeAsync(20_000)
    await outcome
  }
  await isUnknown(resume('two pumps'))
  await isUnknown(resume('pump'))
  arrive()
  const last = resume('three pumps')
  await jest.advanceTimersByTimeAsync(0)
  arrive()
  await expect(last).resolves.toBe('three pumps')
  expect({ sent, held }).toEqual({ sent: [], held: ['three pumps'] })
})

test('what succeeds after the session has ended is found by the next try', async () => {
  const order = create(arrives('pump'))
  beginSession()
  await order
  await expect(create(arrives('pump'))).resolves.toBe('pump')
  expect(sent).toHaveLength(1)
})

test('without a connection nothing is sent, looked for, or in doubt', async () => {
  jest.mocked(isConnected).mockReturnValueOnce(false)
  const find = jest.fn(lookFor('pump'))
  await expect(create(lost, 'pump', { find })).rejects.toThrow(NETWORK_FAILURE)
  await create(arrives('pump'), 'pump', { find })
  expect(find).not.toHaveBeenCalled()
  expect(sent).toHaveLength(1)
})

test('a refusal is final, and ends the doubt', async () => {
  const refusal = { Error: '007' }
  const find = jest.fn(lookFor('pump'))
  const refuse = () => Promise.reject(refusal)
  await expect(create(refuse, 'pump', { find })).rejects.toBe(refusal)
  await expect(create(refuse, 'pump', { find })).rejects.toBe(refusal)
  expect(find).not.toHaveBeenCalled()
})
