/*
 * Covers what the input dialog answers, when it keeps or drops typed text, and how far a box gives
 * way to the keyboard.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { InputDialog } from './InputDialog'
import { liftAbove } from './useKeyboardLift'

const onClick = jest.fn()
const dialog = (inputText?: string, modalShow = true) => (
  <InputDialog title="重命名" type="device" {...{ modalShow, inputText, onClick }} />
)
const type = (text: string) => fireEvent.changeText(screen.getByTestId('dialogs.input.text'), text)
const confirm = () => fireEvent.press(screen.getByText('完成'))

// The mock is shared by the tests, so calls left from one would count in the next.
beforeEach(() => onClick.mockClear())

test('answers the text without the blanks around it, and never blanks alone', () => {
  render(dialog())
  expect(screen.getByRole('button', { name: '完成' })).toBeDisabled()
  type('  ')
  confirm()
  expect(onClick).not.toHaveBeenCalled()

  type(' 一号柜 ')
  confirm()
  expect(onClick).toHaveBeenCalledWith('一号柜', 'device')

  fireEvent.press(screen.getByTestId('dialogs.input.clear'))
  expect(screen.queryByTestId('dialogs.input.clear')).toBeNull()
  expect(screen.getByRole('button', { name: '完成' })).toBeDisabled()
})

test('typed text survives an owner that draws again; opening again starts anew', () => {
  render(dialog('一号柜'))
  type('二号柜')
  screen.rerender(dialog('一号柜'))
  confirm()
  expect(onClick).toHaveBeenCalledWith('二号柜', 'device')

  // Hiding and showing again changes `modalShow` twice, which puts the given text back in place of
  // the typed one.
  screen.rerender(dialog('一号柜', false))
  screen.rerender(dialog('一号柜'))
  expect(screen.getByDisplayValue('一号柜')).toBeVisible()
})

// Columns: name, top of the keyboard, bottom of the box, expected lift. The lift is the height of
// a spacer under a centred box, which rises by half of it: in the last row 500 - 400 = 100 is
// covered, so it takes 200.
test.each([
  ['far above the keyboard, the box stays', 400, 300, 0],
  ['closer than 60, it makes room', 400, 380, 40],
  ['half covered, it rises by all that is covered', 400, 500, 200],
])('%s', (_, keyboardTop, boxBottom, lift) => {
  expect(liftAbove(keyboardTop, boxBottom)).toBe(lift)
})
