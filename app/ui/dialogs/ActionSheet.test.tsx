/*
 * Renders the sheet with a small menu and mocked callbacks, then checks what a press, the ways out
 * and the marks on items lead to. Every test opens the sheet through one helper, which hands back
 * both mocks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { ActionSheet } from './ActionSheet'

const MENU = [
  { title: '编辑建筑', type: 'Building' },
  { title: '删除', type: 'Building' },
]

/**
 * The given props are spread last, so they replace the menu or a callback set here.
 */
function open(props: Partial<Parameters<typeof ActionSheet<(typeof MENU)[number]>>[0]> = {}) {
  const onSelect = jest.fn()
  const onCancel = jest.fn()
  render(<ActionSheet modalVisible arrActions={MENU} {...{ onSelect, onCancel }} {...props} />)
  return { onSelect, onCancel }
}

test('a choice hands back the very record, and cancels nothing', () => {
  const { onSelect, onCancel } = open()
  fireEvent.press(screen.getByRole('button', { name: '删除' }))
  expect(onSelect.mock.calls[0][0]).toBe(MENU[1])
  expect(onCancel).not.toHaveBeenCalled()
})

const touchOutside = () =>
  fireEvent(screen.getByTestId('dialogs.sheet.outside'), 'responderRelease')

test.each<[string, () => void]>([
  ['its button', () => fireEvent.press(screen.getByText('取消'))],
  ['a touch above it', touchOutside],
  ['the back button', () => fireEvent(screen.getByTestId('dialogs.sheet'), 'requestClose')],
])('%s cancels once', (_, cancel) => {
  // The sheet passes one callback to both its button and its modal, so a count of one shows that
  // no way out fires it twice.
  const { onSelect, onCancel } = open({ buttonText: '' })
  cancel()
  expect(onCancel).toHaveBeenCalledTimes(1)
  expect(onSelect).not.toHaveBeenCalled()
})

test('only a mark on some of the items tells of a choice', () => {
  // Flattened, styles compare by their values and not by how they were nested.
  const look = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style)
  open()
  const usual = look('删除')
  screen.unmount()
  open({ arrActions: [{ title: '张三', type: '', select: true }, ...MENU] as typeof MENU })
  expect(screen.getByRole('button', { name: '张三', selected: true })).toBeVisible()
  expect(look('张三')).toEqual(usual)
  expect(look('删除')).not.toEqual(usual)
  screen.unmount()
  // With every item marked, none stands out, so the sheet reports no row as selected.
  open({ arrActions: MENU.map(item => ({ ...item, select: true })) })
  expect(screen.queryByRole('button', { selected: true })).toBeNull()
})
