import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { secureStore } from '@/app/core/session/secureStore'
import { selectHasLogin } from '@/app/core/session/userSlice'
import { configureStore } from '@/app/shell/store/configureStore'
import { useStartUp } from './useStartUp'

jest.mock('@/platform/splash', () => ({ hideSplash: () => {} }))
jest.mock('./entryScenes', () => ({ loadScene: async () => {} }))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each([
  ['the login comes at once without a session', null, false, false],
  ['a session waits until the network has been reported', 'a-session', null, true],
])('%s', async (_, token, atOnce, later) => {
  if (token) {
    await secureStore.setToken(token)
    await secureStore.setUser('{"Id":7}')
  }
  const store = configureStore()
  renderHook(useStartUp, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  })
  await act(() => jest.advanceTimersByTimeAsync(200))
  expect(selectHasLogin(store.getState())).toBe(atOnce)
  await act(() => jest.advanceTimersByTimeAsync(200))
  expect(selectHasLogin(store.getState())).toBe(later)
})
