/*
 * Renders the bar and presses it as a user would, then compares how often each handler was called.
 * The counts are read in the order of the handlers, so [0, 1] means that the first got nothing and
 * the second exactly one press.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Toolbar } from './Toolbar'

test('a press reaches the action under the finger, also beside a hidden one', () => {
  const [edit, share] = [jest.fn(), jest.fn()]
  render(
    <Toolbar
      title="Panel 4"
      actions={[
        { icon: 'edit', label: 'Edit', onPress: edit, isShown: false },
        { icon: 'share', label: 'Share', onPress: share },
      ]}
    />,
  )
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull()
  fireEvent.press(screen.getByRole('button', { name: 'Share' }))
  expect([edit, share].map(handler => handler.mock.calls.length)).toEqual([0, 1])
})

test('a disabled action takes no press; the way back and the title do', () => {
  const [onSave, onBack, onTitle] = [jest.fn(), jest.fn(), jest.fn()]
  render(
    <Toolbar
      title="Panel 4"
      titleClick={onTitle}
      navIcon="back"
      onIconClicked={onBack}
      actions={[{ label: 'Save', onPress: onSave, isDisabled: true }]}
    />,
  )
  // The press starts at the text inside the button, and fireEvent looks for a handler from there
  // upwards. The disabled touchable around it takes none, so onSave stays at 0.
  fireEvent.press(screen.getByText('Save'))
  fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  fireEvent.press(screen.getByText('Panel 4'))
  expect([onSave, onBack, onTitle].map(handler => handler.mock.calls.length)).toEqual([0, 1, 1])
})
