/*
 * Checks with fake timers that a change of the titles makes the bar deaf to presses for a while,
 * and that it listens again later.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { BottomActionBar } from './BottomActionBar'

test('the second of two quick taps does not reach the button that has just come', () => {
  jest.useFakeTimers()
  const save = jest.fn()
  const begin = jest.fn()
  const beginning = { title: 'Begin', onPressCallBack: begin }
  const { rerender } = render(
    <BottomActionBar actions={[{ title: 'Save', onPressCallBack: save }, beginning]} />,
  )
  fireEvent.press(screen.getByText('Save'))
  rerender(<BottomActionBar actions={[beginning]} />)
  fireEvent.press(screen.getByText('Begin'))
  expect([save.mock.calls.length, begin.mock.calls.length]).toEqual([1, 0])

  // Inside `act`, so that what the timer changes is drawn before the next press.
  act(() => void jest.advanceTimersByTime(500))
  fireEvent.press(screen.getByText('Begin'))
  expect(begin).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
