import { act, renderHook } from '@testing-library/react-native'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { SceneContext } from './scene'
import { testScene } from './testScene'
import { usePolling } from './usePolling'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const poll = (ask: () => Promise<boolean>) =>
  renderHook(() => usePolling(ask), {
    wrapper: ({ children }) => <SceneContext value={scene}>{children}</SceneContext>,
  })
const scene = testScene()
const pass = (milliseconds = 10_000) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

test('live values are asked for again and again, until the session ends', async () => {
  const ask = jest.fn(async () => true)
  poll(ask)
  await pass()
  expect(ask).toHaveBeenCalledTimes(3)

  // The session ends by the refusal of such a request.
  ask.mockImplementation(async () => {
    emitAppEvent('sessionEnded')
    return false
  })
  await pass()
  expect(ask).toHaveBeenCalledTimes(4)
})

test('a line that carries nothing is not filled with questions', async () => {
  const answers: ((isGood: boolean) => void)[] = []
  const { result } = poll(() => new Promise(resolve => answers.push(resolve)))
  await pass(100_000)
  expect(answers).toHaveLength(2)
  expect(result.current.status).toBe('failed')

  answers[0]!(false)
  await pass(5000)
  answers[2]!(true)
  await pass(0)
  expect(result.current.status).toBe('ready')
})

test('old questions that still hang do not hold up the next ones once the line is good', async () => {
  const answers: ((isGood: boolean) => void)[] = []
  const { result } = poll(() => new Promise(resolve => answers.push(resolve)))
  await pass(100_000)
  await act(() => result.current.reload())
  answers[2]!(true)
  await pass(5000)
  expect(answers).toHaveLength(4)
})
