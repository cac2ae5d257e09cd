import { fireEvent, render, screen } from '@testing-library/react-native'
import { InfoToolbar } from './InfoToolbar'

test('a panel gets another name, and is deleted after a question', () => {
  const [onRename, onRemove] = [jest.fn(), jest.fn()]
  const node = { Id: 7, Type: 4 }
  render(
    <InfoToolbar {...{ node, onRename, onRemove }} name="P1" logbookPermission onBack={() => {}} />,
  )
  const choose = (...texts: string[]) => {
    fireEvent.press(screen.getByTestId('assets.menu'))
    for (const text of texts) fireEvent.press(screen.getByText(text))
  }
  choose('编辑配电柜名称', '完成')
  expect(onRename).not.toHaveBeenCalled()
  choose('编辑配电柜名称')
  fireEvent.changeText(screen.getByPlaceholderText('请输入配电柜名称'), ' P2 ')
  fireEvent.press(screen.getByText('完成'))
  expect(onRename).toHaveBeenCalledWith(7, 'P2')

  choose('删除', '取消')
  expect(onRemove).not.toHaveBeenCalled()
  choose('删除')
  fireEvent.press(screen.getByText('删除'))
  expect(onRemove).toHaveBeenCalledWith(7)
})
