import { useMemo } from 'react'
import { View, type ViewProps } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'

export type SidewaysDragProps = ViewProps & {
  /** Told where the finger is, from the left edge on. */
  readonly onDrag: (x: number) => void
}

/** A finger's way to one side, in points, before the area follows it, and up or down, before the page does. */
const ASIDE = 6
const UPRIGHT = 12

/** Follows a finger that taps or moves sideways. Moved up or down, it scrolls the page. */
export function SidewaysDrag({ onDrag, ...view }: SidewaysDragProps) {
  const gesture = useMemo(() => {
    const follow = ({ x }: { readonly x: number }) => onDrag(x)
    const drag = Gesture.Pan()
      .activeOffsetX([-ASIDE, ASIDE])
      .failOffsetY([-UPRIGHT, UPRIGHT])
      .onUpdate(follow)
      .withTestId('sidewaysDrag')
    return Gesture.Exclusive(drag, Gesture.Tap().onEnd(follow))
  }, [onDrag])
  return (
    <GestureDetector gesture={gesture}>
      <View {...view} />
    </GestureDetector>
  )
}
