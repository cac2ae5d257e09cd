/*
 * Checks what counts as empty, that the window is measured at each call, and how picture addresses
 * are built.
 */
import { Dimensions } from 'react-native'
import { getImageUrl, handleImageUrl, isEmptyString, screenWidth } from './commonUtils'
import { setImageHost } from './hosts'
import { isPhoneX } from './miscUtils'

// Exactly one blank counts as empty, two do not; 0 and false are values.
test.each([
  [undefined, true],
  [null, true],
  ['', true],
  [' ', true],
  ['undefined', true],
  ['null', true],
  [[], true],
  ['  ', false],
  [0, false],
  [false, false],
])('is %j empty? %s', (value, isEmpty) => {
  expect(isEmptyString(value)).toBe(isEmpty)
})

test('the size of the window is the present one', () => {
  const window = Dimensions.get('window')
  expect([screenWidth(), isPhoneX()]).toEqual([window.width, false])
  // The same functions must answer differently after this, so a size kept from loading would fail.
  Dimensions.set({ window: { ...window, width: 812, height: 375 } })
  expect([screenWidth(), isPhoneX()]).toEqual([812, true])
})

test('static pictures lie on the server host, full addresses stay', () => {
  setImageHost('https://host.example')
  expect(getImageUrl('https://other.example/a.png')).toBe('https://other.example/a.png')
  // Only the file name survives; the old host and folder are dropped.
  expect(handleImageUrl('https://old.example/x/a.png')).toBe(
    'https://host.example/ceph/vh-vemb-static/a.png',
  )
})
