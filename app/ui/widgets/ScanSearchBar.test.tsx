/*
 * Drives the search bar through focus, blur, submit and presses, to check when its clear and scan
 * buttons are there and that each callback runs once.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ScanSearchBar } from './ScanSearchBar'

const isClearShown = () => screen.queryByTestId('scanSearch.clear') !== null

test('the clear button shows from the first tap into the field until a search or a clear', () => {
  const [onPressSearch, onPressClear] = [jest.fn(), jest.fn()]
  render(<ScanSearchBar value="T4" onPressSearch={onPressSearch} onPressClear={onPressClear} />)
  const field = screen.getByTestId('scanSearch.input')
  expect(isClearShown()).toBe(false)

  fireEvent(field, 'focus')
  // Blur must not hide the button, as a tap on it may take the focus from the field first.
  fireEvent(field, 'blur')
  expect(isClearShown()).toBe(true)
  fireEvent(field, 'submitEditing')
  expect(isClearShown()).toBe(false)
  expect(onPressSearch).toHaveBeenCalledTimes(1)

  // The search has hidden the button, so a new focus must bring it back before it can be pressed.
  fireEvent(field, 'focus')
  fireEvent.press(screen.getByTestId('scanSearch.clear'))
  expect(isClearShown()).toBe(false)
  expect(onPressClear).toHaveBeenCalledTimes(1)
})

test('a read-only field can still be filled by a scan, unless that is hidden', () => {
  const onPressScan = jest.fn()
  render(<ScanSearchBar isDisables onPressScan={onPressScan} />)
  expect(screen.getByTestId('scanSearch.input')).toBeDisabled()
  fireEvent.press(screen.getByTestId('scanSearch.scan'))
  expect(onPressScan).toHaveBeenCalledTimes(1)

  // The new props replace the old ones whole: the field is no longer read-only here, and
  // `isHiddenScan` alone removes the button.
  screen.rerender(<ScanSearchBar isHiddenScan />)
  expect(screen.queryByTestId('scanSearch.scan')).toBeNull()
})
