/*
 * Checks the pause of `BottomBar` itself: a press just after a new `step` is lost, and one made
 * 500 ms later arrives.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { BottomBar } from './BottomBar'
import { Button } from './Button'

test('the second of two quick taps does not reach the button that has just come', () => {
  jest.useFakeTimers()
  const accept = jest.fn()
  const begin = jest.fn()
  // The same tree for each step, so that `rerender` updates the mounted bar instead of starting a
  // new one, which would have no earlier step to compare.
  const bar = (step: string, text: string, onClick: () => void) => (
    <BottomBar step={step}>
      <Button text={text} onClick={onClick} />
    </BottomBar>
  )
  const { rerender } = render(bar('accept', 'Accept', accept))
  fireEvent.press(screen.getByText('Accept'))
  rerender(bar('begin', 'Begin', begin))
  fireEvent.press(screen.getByText('Begin'))
  expect([accept.mock.calls.length, begin.mock.calls.length]).toEqual([1, 0])

  act(() => void jest.advanceTimersByTime(500))
  fireEvent.press(screen.getByText('Begin'))
  expect(begin).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
