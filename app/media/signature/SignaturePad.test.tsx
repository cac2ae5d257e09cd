/*
 * Sends touch events to the pad as React Native would and reads the drawn paths back. One test
 * follows a signature through a second finger, clearing and unmounting, with a fake navigation
 * that records the swipe setting.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Path } from 'react-native-svg'
import { SceneContext } from '@/app/ui/scene/scene'
import { testScene } from '@/app/ui/scene/testScene'
import { SignaturePad, type Signature } from './SignaturePad'

jest.mock('@/platform/svgToJpeg', () => ({}))

/**
 * The pad's distance from the top of the page. Page positions include it and locations do not, and
 * from the difference the pad works out where later touches fall.
 */
const TOP = 100
type Finger = readonly [identifier: string, x: number, y: number]

/** Fingers on the pad, which lies below a bar; the first of them is the one that the event is about. */
function touch(name: string, ...fingers: readonly Finger[]) {
  const touches = fingers.map(([identifier, x, y]) => ({ identifier, pageX: x, pageY: y + TOP }))
  const [, locationX, locationY] = fingers[0]!
  const nativeEvent = { ...touches[0], locationX, locationY, touches }
  fireEvent(screen.getByTestId('pad'), name, { nativeEvent })
}
const lines = () => screen.UNSAFE_queryAllByType(Path).map(({ props }) => props.d)

test('one finger signs, whatever a resting hand does, until the paper is cleared', () => {
  const signature = createRef<Signature>()
  const scene = testScene()
  const setOptions = jest.fn()
  render(
    <SceneContext value={{ ...scene, navigation: { ...scene.navigation, setOptions } }}>
      <SignaturePad ref={signature} testID="pad" />
    </SceneContext>,
  )
  expect(signature.current!.isEmpty()).toBe(true)

  touch('responderGrant', ['1', 0, 0])
  // The resting finger comes first in the list, so the pad has to find the signing one by its
  // identifier. The next event lacks that finger and must draw nothing.
  touch('responderMove', ['2', 300, 90], ['1', 10, 0])
  touch('responderMove', ['2', 301, 90])
  expect(signature.current!.isEmpty()).toBe(false)
  expect(lines()).toEqual(['M0.0 0.0Q0.0 0.0 5.0 0.0L10.1 0.0'])

  act(() => signature.current!.clear())
  // The finger is still down after clearing, but there is no stroke left to extend, so its move is
  // dropped.
  touch('responderMove', ['1', 20, 0])
  expect([signature.current!.isEmpty(), lines()]).toEqual([true, []])

  // The swipe that leads back is off while there is something to write on.
  screen.unmount()
  expect(setOptions.mock.calls).toEqual([[{ gestureEnabled: false }], [{ gestureEnabled: true }]])
})
