import { afterInteractions } from '@/platform/afterInteractions'
import { isInTransition, transitionListeners } from './transitionWatch'

test.each([
  ['when it has ended', 300, true],
  ['also when its end is never reported', 600, false],
])('what waits for a transition runs %s', (_, duration, isReported) => {
  jest.useFakeTimers()
  const next = jest.fn()
  transitionListeners.beforeRemove()
  afterInteractions(next)
  transitionListeners.transitionStart()
  jest.advanceTimersByTime(duration - 1)
  expect(next).not.toHaveBeenCalled()
  expect(isInTransition.get()).toBe(true)

  if (isReported) transitionListeners.transitionEnd()
  jest.advanceTimersByTime(2)
  expect(next).toHaveBeenCalledTimes(1)
  expect(isInTransition.get()).toBe(false)
})
