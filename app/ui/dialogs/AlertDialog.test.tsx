/*
 * Checks that pressing the second button reports index 1 exactly once, and that the dialog still
 * shows while `modalShow` stays true.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { AlertDialog } from './AlertDialog'

test('reports which button was pressed, and leaves closing to its owner', () => {
  const onClick = jest.fn()
  const buttons = [{ text: '取消' }, { text: '删除', textColor: '#ff4d4d' }]
  render(<AlertDialog modalShow title="删除当前设备？" {...{ buttons, onClick }} />)
  fireEvent.press(screen.getByRole('button', { name: '删除' }))
  expect(onClick.mock.calls).toEqual([[1]])
  expect(screen.getByText('删除当前设备？')).toBeVisible()
})
