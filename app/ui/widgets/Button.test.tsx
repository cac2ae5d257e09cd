import { fireEvent, render, screen } from '@testing-library/react-native'
import { Button } from './Button'

test('a disabled button looks as told and takes no press', () => {
  const onClick = jest.fn()
  const looks = { textStyle: { color: 'white' }, disabledTextStyle: { color: 'gray' } }
  const { rerender } = render(<Button text={7} onClick={onClick} {...looks} />)
  fireEvent.press(screen.getByText('7'))
  expect(screen.getByText('7')).toHaveStyle({ color: 'white', backgroundColor: 'transparent' })

  rerender(<Button text={7} onClick={onClick} {...looks} disabled />)
  fireEvent.press(screen.getByText('7'))
  expect(screen.getByText('7')).toHaveStyle({ color: 'gray' })
  expect(screen.getByRole('button')).toBeDisabled()
  expect(onClick).toHaveBeenCalledTimes(1)
})
