import { act, renderHook } from '@testing-library/react-native'
import { usePull } from './usePull'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('the wheel is for a pull, and ends with its load', () => {
  const load = jest.fn()
  const { result, rerender } = renderHook(
    ({ isLoading }: { isLoading: boolean }) => usePull(isLoading, load),
    { initialProps: { isLoading: true } },
  )
  const isTurning = () => result.current.refreshing
  const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms))
  const pull = () => act(() => result.current.onRefresh())
  expect(isTurning()).toBe(false)

  // A pull while the list loads starts no second load.
  pull()
  pass(5000)
  expect([isTurning(), load.mock.calls.length]).toEqual([true, 0])
  rerender({ isLoading: false })
  pass(500)
  expect(isTurning()).toBe(false)

  // After a pull that has started no load, the wheel stays off for the next one.
  pull()
  pass(500)
  rerender({ isLoading: true })
  expect([isTurning(), load.mock.calls.length]).toEqual([false, 1])
})
