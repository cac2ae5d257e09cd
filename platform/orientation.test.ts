import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation'
import { holdOrientation, releaseOrientation } from './orientation'

jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { PORTRAIT_UP: 'portrait', LANDSCAPE: 'landscape' },
  lockAsync: jest.fn(async () => {}),
  unlockAsync: jest.fn(async () => {}),
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a phone that the page below holds is not let go by the one above', async () => {
  void holdOrientation('portrait')
  const isReleased = releaseOrientation()
  void holdOrientation('landscape')
  await jest.advanceTimersByTimeAsync(1000)
  await isReleased
  expect(lockAsync).toHaveBeenLastCalledWith(OrientationLock.LANDSCAPE)
  expect(unlockAsync).not.toHaveBeenCalled()

  void releaseOrientation()
  await jest.advanceTimersByTimeAsync(1000)
  expect(unlockAsync).toHaveBeenCalledTimes(1)
})
