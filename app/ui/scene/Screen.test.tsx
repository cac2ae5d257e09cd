import { fireEvent, render, screen } from '@testing-library/react-native'
import { Screen } from './Screen'
import { pressBack } from './testBack'
import { testNavigation } from './testScene'

jest.mock('@/platform/back', () => jest.requireActual('@/app/ui/scene/testBack'))

test('the bar and the phone’s button lead back the same way', () => {
  const scene = { navigation: testNavigation(), route: { id: 'panel' } }
  const goBack = () => {
    fireEvent.press(screen.getByRole('button', { name: 'Back' }))
    pressBack()
  }
  const { rerender } = render(<Screen {...scene} title="Panel 4" />)
  goBack()
  expect(scene.navigation.pop).toHaveBeenCalledTimes(2)

  const askFirst = jest.fn()
  rerender(<Screen {...scene} title="Panel 4" onBack={askFirst} />)
  goBack()
  expect(askFirst).toHaveBeenCalledTimes(2)
  expect(scene.navigation.pop).toHaveBeenCalledTimes(2)
})
