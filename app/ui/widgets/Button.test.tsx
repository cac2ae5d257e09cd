/*
 * Checks that of three presses only the first, on an enabled and idle button, reaches `onClick`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Button } from './Button'

test('a disabled or busy button takes no press, and the busy one says so', () => {
  const onClick = jest.fn()
  const { rerender } = render(<Button text={7} onClick={onClick} />)
  // The number 7 is drawn as text, so it is looked up as a string.
  const press = () => fireEvent.press(screen.getByText('7'))
  press()
  rerender(<Button text={7} onClick={onClick} disabled />)
  press()
  rerender(<Button text={7} onClick={onClick} isBusy />)
  press()
  expect(screen.getByRole('button', { busy: true })).toBeDisabled()
  expect(onClick).toHaveBeenCalledTimes(1)
})
