/*
 * Plays an iPhone that comes back from the background, and checks when the tree goes and when it
 * is built again. `comeBack` calls the listener that the hook registered; `changeScheme` leaves
 * the hook drawn in light while the system already says dark.
 */
import { act, renderHook } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { getColorScheme } from '@/platform/colorScheme'
import { hasPushedScreen } from './Screens'
import { isInTransition } from './transitionWatch'
import { useThemedTree } from './useThemedTree'

jest.mock('@/platform/colorScheme', () => ({ getColorScheme: jest.fn(() => 'light') }))
jest.mock('./Screens', () => ({ hasPushedScreen: jest.fn(() => false) }))

const device = { osName: 'ios' }
jest.mock('@/platform/deviceInfo', () => ({
  // Read at each access, so a test can still change the system after the modules have loaded.
  get osName() {
    return device.osName
  },
}))

let comeBack = () => {}
beforeEach(() => {
  jest.useFakeTimers()
  comeBack = () => {}
  jest.mocked(getColorScheme).mockReturnValue('light')
  AppState.currentState = 'active'
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    comeBack = () => act(() => listener('active'))
    return { remove: () => {} }
  })
})
afterEach(() => jest.useRealTimers())

function changeScheme() {
  const { result } = renderHook(useThemedTree)
  comeBack()
  expect(result.current).toBe(true)
  jest.mocked(getColorScheme).mockReturnValue('dark')
  return result
}

test('an iPhone that comes back under another scheme builds the tree anew', () => {
  const isShown = changeScheme()
  comeBack()
  expect(isShown.current).toBe(false)
  act(() => jest.advanceTimersByTime(100))
  expect(isShown.current).toBe(true)
})

test('the new colours wait until the open screens are closed', () => {
  const isShown = changeScheme()
  // Holds for one call only: the return finds an open screen, but at `set(true)` it is the
  // transition that holds the colours back.
  jest.mocked(hasPushedScreen).mockReturnValueOnce(true)
  comeBack()
  expect(isShown.current).toBe(true)
  act(() => isInTransition.set(true))
  expect(isShown.current).toBe(true)
  // No second return is needed, because the hook checks again whenever a transition begins or
  // ends.
  act(() => isInTransition.set(false))
  expect(isShown.current).toBe(false)
})

test('Android keeps its colours until the next start', () => {
  // `beforeEach` doesn't set this back, so tests for the iPhone have to stand above this one.
  device.osName = 'android'
  const isShown = changeScheme()
  comeBack()
  expect(isShown.current).toBe(true)
})
