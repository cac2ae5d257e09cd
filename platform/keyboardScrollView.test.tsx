import { act, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, Platform, StyleSheet, View } from 'react-native'
import { KeyboardScrollView } from './keyboardScrollView'

afterEach(() => jest.restoreAllMocks())

/** It ends 100 above the lower edge of a window that is 800 high. */
const measure = (tell: (x: number, y: number, width: number, height: number) => void) =>
  tell(0, 300, 360, 400)

test.each([
  ['below a bar, or in a sheet', 500, 200],
  ['above the keyboard', 750, 0],
])('on Android it ends where the keyboard begins: %s', (_, screenY, room) => {
  jest.replaceProperty(Platform, 'OS', 'android')
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation(measure)
  render(<KeyboardScrollView />)
  const free = () => StyleSheet.flatten(screen.root.props.style).paddingBottom
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY } }))
  expect(free()).toBe(room)
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}))
  expect(free()).toBe(0)
})
