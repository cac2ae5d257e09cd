/*
 * Runs the start hook against the app's real store on a fake clock, and reads whether the login is
 * still undecided (null), needed (false) or already given (true).
 */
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

async function start() {
  const store = configureStore()
  renderHook(useStartUp, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  })
  // 100 ms is less than the 300 ms that a start waits for the network, so with a stored session
  // nothing is decided yet.
  await act(() => jest.advanceTimersByTimeAsync(100))
  // A getter and not a value, as the second test reads the state again later.
  return () => selectHasLogin(store.getState())
}

test('the login comes at once without a session', async () => {
  expect((await start())()).toBe(false)
})

test('a user with a session waits for the network, but not for long', async () => {
  await secureStore.setToken('a-session')
  await secureStore.setUser('{"Id":7}')
  const hasLogin = await start()
  expect(hasLogin()).toBeNull()
  // Now 400 ms have passed since the start, more than the limit of 300, so `loadUser` has run.
  await act(() => jest.advanceTimersByTimeAsync(300))
  expect(hasLogin()).toBe(true)
})
