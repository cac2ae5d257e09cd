import { fireEvent, render, screen } from '@testing-library/react-native'
import { Screen } from './Screen'
import { pressBack } from './testBack'
import { testNavigation } from './testScene'

jest.mock('@/platform/back', () => jest.requireActual('@/app/ui/scene/testBack'))

test('the bar and the phone’s button lead back the same way', () => {
  const navigation = { ...testNavigation(), isFocused: () => true }
  const scene = { navigation, route: { id: 'panel' } }
  const goBack = () => {
    fireEvent.press(screen.getByRole('button', { name: 'Back' }))
    pressBack()
  }
  const { rerender } = render(<Screen {...scene} title="Panel 4" />)
  goBack()
  expect(navigation.pop).toHaveBeenCalledTimes(2)

  const askFirst = jest.fn()
  rerender(<Screen {...scene} title="Panel 4" onBack={askFirst} />)
  goBack()
  expect(askFirst).toHaveBeenCalledTimes(2)
  expect(navigation.pop).toHaveBeenCalledTimes(2)

  rerender(<Screen {...scene} navigation={{ ...navigation, isFocused: () => false }} />)
  fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  expect(navigation.pop).toHaveBeenCalledTimes(2)
})
