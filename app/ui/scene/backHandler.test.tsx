import { render } from '@testing-library/react-native'
import { backHandler, useScreenLife } from './backHandler'
import { backListeners, pressBack } from './testBack'

jest.mock('@/platform/back', () => jest.requireActual('@/app/ui/scene/testBack'))

const newScreen = () => ({ pop: jest.fn() })

test('the press goes to the newest screen only, also when two share a route id', () => {
  const [list, lower, upper] = [newScreen(), newScreen(), newScreen()]
  const presses = () => [list, lower, upper].map(screen => screen.pop.mock.calls.length)
  backHandler.init(list, 'ticket_list')
  backHandler.init(lower, 'ticket_detail')
  backHandler.init(upper, 'ticket_detail')

  pressBack()
  expect(presses()).toEqual([0, 0, 1])
  backHandler.destroy('ticket_detail')
  pressBack()
  expect(presses()).toEqual([0, 1, 1])
  backHandler.destroy('ticket_detail')
  backHandler.destroy('ticket_detail')
  pressBack()
  expect(presses()).toEqual([1, 1, 1])
  backHandler.destroy('ticket_list')
  expect(pressBack()).toBe(false)
})

test('without a navigation object the press is taken and does nothing', () => {
  const onBack = jest.fn()
  backHandler.init(null, 'entry', onBack)
  expect(pressBack()).toBe(true)
  expect(onBack).not.toHaveBeenCalled()
  backHandler.destroy('entry')
})

test('a screen drawn again stays below the one opened since, and uses its latest callback', () => {
  const navigation = newScreen()
  const Screen = ({ id, onBack }: { id: string; onBack?: () => void }) => {
    useScreenLife(navigation, id, onBack)
    return null
  }
  const [first, latest] = [jest.fn(), jest.fn()]
  const lower = render(<Screen id="editor" onBack={first} />)
  const upper = render(<Screen id="photo" />)
  lower.rerender(<Screen id="editor" onBack={latest} />)

  pressBack()
  expect(navigation.pop).toHaveBeenCalledTimes(1)
  upper.unmount()
  pressBack()
  expect([first, latest, navigation.pop].map(call => call.mock.calls.length)).toEqual([0, 1, 1])
  lower.unmount()
  expect(backListeners).toEqual([])
})
