import { act, renderHook } from '@testing-library/react-native'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { SceneContext } from './scene'
import { testScene } from './testScene'
import { usePolling } from './usePolling'

test('live values are asked for again and again, until the session ends', async () => {
  jest.useFakeTimers()
  const scene = testScene()
  const ask = jest.fn(async () => true)
  renderHook(() => usePolling(ask), {
    wrapper: ({ children }) => <SceneContext value={scene}>{children}</SceneContext>,
  })
  const pass = () => act(() => jest.advanceTimersByTimeAsync(10_000))
  await pass()
  expect(ask).toHaveBeenCalledTimes(3)

  // The refusal itself comes as the answer to one of them.
  ask.mockImplementation(async () => {
    emitAppEvent('sessionEnded')
    return false
  })
  await pass()
  expect(ask).toHaveBeenCalledTimes(4)
  jest.useRealTimers()
})
