import { useEffect, useState, type RefObject } from 'react'
import { Keyboard, type View } from 'react-native'

const GAP = 60

/**
 * The room to leave below a centred box, so that a keyboard stays clear of it. The box rises by
 * half of that room only.
 */
export function liftAbove(keyboardTop: number, boxBottom: number): number {
  const covered = boxBottom - keyboardTop
  return Math.max(0, covered + GAP, 2 * covered)
}

export function useKeyboardLift(box: RefObject<View | null>): number {
  const [lift, setLift] = useState(0)
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      box.current?.measureInWindow((_x, y, _width, height) =>
        // The keyboard may grow while the box is lifted already.
        setLift(held => liftAbove(endCoordinates.screenY, y + height + held / 2)),
      )
    })
    const hidden = Keyboard.addListener('keyboardDidHide', () => setLift(0))
    return () => {
      shown.remove()
      hidden.remove()
    }
  }, [box])
  return lift
}
