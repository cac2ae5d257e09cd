import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { pressBack } from '@/app/ui/scene/testBack'
import { modalAlert, whenAnswered } from './modalAlert'
import { OverlayHost } from './OverlayHost'

jest.mock('@/platform/back', () => jest.requireActual('@/app/ui/scene/testBack'))

const ask = (message: string, onPress?: () => void, cancelable?: boolean) =>
  act(() => modalAlert.alert('', message, [{ text: '好', onPress }], { cancelable }))

test('the same alert, asked for again and again, is one alert with the newest callback', () => {
  const old = jest.fn()
  const newest = jest.fn()
  render(<OverlayHost />)
  ask('登录失效', old)
  ask('登录失效', newest)
  fireEvent.press(screen.getByText('好'))

  expect(screen.queryByText('登录失效')).toBeNull()
  expect([old, newest].map(({ mock }) => mock.calls.length)).toEqual([0, 1])
})

test('alerts stack: the one below comes back, and the second of two quick taps is not for it', () => {
  jest.useFakeTimers()
  const answer = jest.fn()
  const tap = () => fireEvent.press(screen.getByText('好'))
  render(<OverlayHost />)
  ask('first', answer)
  ask('second')
  expect(screen.queryByText('first')).toBeNull()
  tap()
  tap()
  expect(screen.getByText('first')).toBeVisible()
  act(() => void jest.advanceTimersByTime(500))
  tap()
  expect(answer).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})

test('another page waits for the answer, also to a question that follows from it', () => {
  jest.useFakeTimers()
  const go = jest.fn()
  const askFor = (message: string, onPress?: () => void) =>
    act(() => modalAlert.alert('', message, [{ text: '取消' }, { text: '好', onPress }]))
  const answer = () => {
    fireEvent.press(screen.getByText('好'))
    act(() => void jest.advanceTimersByTime(500))
  }
  render(<OverlayHost />)
  askFor('close?', () => modalAlert.alert('', 'really?', [{ text: '取消' }, { text: '好' }]))
  whenAnswered(go)
  answer()
  expect(go).not.toHaveBeenCalled()
  answer()
  expect(go).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})

test('a button can bring its own alert back, as a forced update does', () => {
  const update = (): void => ask('请更新', update)
  render(<OverlayHost />)
  ask('请更新', update)
  fireEvent.press(screen.getByText('好'))
  expect(screen.getByText('请更新')).toBeVisible()
})

test('the back button goes no further than an alert, and closes a cancelable one', () => {
  render(<OverlayHost />)
  ask('stays')
  expect(pressBack()).toBe(true)
  expect(screen.getByText('stays')).toBeVisible()
  ask('goes', undefined, true)
  act(() => void pressBack())
  expect(screen.queryByText('goes')).toBeNull()
})

test('an early alert waits for the host, has a button, and goes with its tree', () => {
  modalAlert.alert('', 'early', [])
  const { unmount } = render(<OverlayHost />)
  expect(screen.getByText('early')).toBeVisible()
  expect(screen.getByRole('button')).toBeVisible()

  unmount()
  render(<OverlayHost />)
  expect(screen.queryByText('early')).toBeNull()
})
