/*
 * Lets one of two neighbours throw while it is drawn, then mends its data and retries.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { PlainText } from './PlainText'
import { ErrorBoundary } from './ErrorBoundary'

test('what cannot be drawn says so, and the rest stays; a retry draws it anew', () => {
  // React and the boundary both report the caught error on the console.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  // As long as this is `null`, reading `length` throws.
  let series: readonly number[] | null = null
  const Card = () => <PlainText>{`${series!.length} values`}</PlainText>
  render(
    <>
      <ErrorBoundary>
        <Card />
      </ErrorBoundary>
      <PlainText>Another card</PlainText>
    </>,
  )
  expect(screen.getByText('Another card')).toBeVisible()
  // Must come before the press, which draws the card again at once.
  series = [1, 2]
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }))
  expect(screen.getByText('2 values')).toBeVisible()
})
