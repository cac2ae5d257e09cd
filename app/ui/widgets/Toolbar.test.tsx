import { fireEvent, render, screen } from '@testing-library/react-native'
import { privilege } from '@/app/core/session/privilege'
import { Toolbar } from './Toolbar'

afterEach(() => privilege.setPrivilegeCodes())

test('a press reaches the handler at the position among the shown actions', () => {
  const [first, second] = [jest.fn(), jest.fn()]
  const share = { iconType: 'share', title: 'share' } as const
  const actions = [{ title: 'edit', code: 'AssetEditPrivilegeCode' }, share, { title: 'more' }]
  const bar = <Toolbar title="Panel 4" actions={actions} onActionSelected={[first, second]} />
  render(bar)

  expect(screen.queryByText('edit')).toBeNull()
  fireEvent.press(screen.getByRole('button', { name: 'share' }))
  expect(first).toHaveBeenCalledWith(share)

  privilege.setPrivilegeCodes({ customer_display: ['2105'] })
  screen.rerender(<Toolbar {...bar.props} title="Panel 5" />)
  fireEvent.press(screen.getByRole('button', { name: 'share' }))
  expect(second).toHaveBeenCalledWith(share)
  // The third action has no handler.
  fireEvent.press(screen.getByText('more'))
  expect([first, second].map(handler => handler.mock.calls.length)).toEqual([1, 1])
})

test('a disabled action takes no press; the way back and the title do', () => {
  const [onSave, onBack, onTitle] = [jest.fn(), jest.fn(), jest.fn()]
  render(
    <Toolbar
      title="Panel 4"
      titleClick={onTitle}
      navIcon="back"
      onIconClicked={onBack}
      actions={[{ title: 'save', disable: true }]}
      onActionSelected={[onSave]}
    />,
  )
  fireEvent.press(screen.getByText('save'))
  fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  fireEvent.press(screen.getByText('Panel 4'))
  expect([onSave, onBack, onTitle].map(handler => handler.mock.calls.length)).toEqual([0, 1, 1])
})
