import { act, render, screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import { ActionSheetModal } from './ActionSheetModal'
import { OverlayHost } from './OverlayHost'
import { toast } from './toast'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const after = (ms: number) => act(() => jest.advanceTimersByTime(ms))

test.each<[string, number | undefined, number]>([
  ['a notice stays for a moment', undefined, 300],
  ['0 counts as no duration', 0, 300],
  ['a duration is in seconds', 2, 2000],
])('%s', (_, duration, ms) => {
  const onClose = jest.fn()
  render(<OverlayHost />)
  act(() => toast.showTip('二维码不合法', onClose, duration))

  after(ms - 1)
  expect(screen.getByText('二维码不合法')).toBeVisible()
  expect(onClose).not.toHaveBeenCalled()
  after(1)
  expect(onClose).toHaveBeenCalledTimes(1)
  after(1000)
  expect(screen.queryByText('二维码不合法')).toBeNull()
})

test('a loading toast stays until dismissed; what follows a notice happens once', () => {
  const leave = jest.fn()
  render(<OverlayHost />)
  void act(() => toast.showLoading())
  act(() => toast.showSuccess('提交成功', leave))
  after(100)
  act(() => toast.dismiss())
  after(60_000)
  expect(leave).toHaveBeenCalledTimes(1)

  void act(() => toast.showLoading())
  after(60_000)
  expect(screen.getByText('加载中...')).toBeVisible()
  act(() => toast.dismiss())
  expect(screen.queryByText('加载中...')).toBeNull()
})

test('a notice takes the place of the one before, and leaves a loading toast alone', () => {
  const first = jest.fn()
  render(<OverlayHost />)
  act(() => {
    toast.showLoading()
    toast.showInfo('一', first, 3)
    toast.showInfo('二', undefined, 3)
  })
  expect(first).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('一')).toBeNull()
  expect(screen.getByText('二')).toBeVisible()
  expect(screen.getByText('加载中...')).toBeVisible()
  act(() => toast.dismiss())
})

test('a toast shows once, above an open sheet, and is spoken once', () => {
  const speak = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockClear()
  const tree = (isOpen: boolean) => (
    <>
      <ActionSheetModal modalVisible={isOpen} />
      <OverlayHost />
    </>
  )
  render(tree(true))
  void act(() => toast.showLoading('正在提交'))
  expect(screen.getAllByText('正在提交')).toHaveLength(1)
  expect(screen.getByTestId('dialogs.sheet')).toContainElement(screen.getByText('正在提交'))

  screen.rerender(tree(false))
  expect(screen.getAllByText('正在提交')).toHaveLength(1)
  expect(speak.mock.calls).toEqual([['正在提交']])
})
