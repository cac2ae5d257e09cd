/*
 * Checks that the clear button needs a text, and that clear and cancel each call their own
 * callback once.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { SearchBar } from './SearchBar'

test('a text can be cleared, and the search cancelled', () => {
  const onClear = jest.fn()
  const onCancel = jest.fn()
  const { rerender } = render(<SearchBar value="" onClear={onClear} />)
  expect(screen.queryByRole('button')).toBeNull()

  rerender(<SearchBar value="T1" showCancel onClear={onClear} onCancel={onCancel} />)
  fireEvent.press(screen.getByRole('button', { name: 'Clear text' }))
  // No `cancelText` is passed, so the button has its default name.
  fireEvent.press(screen.getByRole('button', { name: '取消' }))
  expect([onClear, onCancel].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
})
