import { useRef, useState, type ReactNode } from 'react'
import { View, type GestureResponderEvent, type ViewProps } from 'react-native'
import { useWheelAndKeys } from '@/platform/wheelAndKeys'
import { createTouchReader, type Motion } from './touches'
import type { Point } from './zoomRules'

/** What takes the gestures of an area. */
export type Steered = {
  /** A finger came down: what moves stands still. */
  readonly hold: () => void
  readonly follow: (motion: Motion) => void
  readonly doubleTap: (spot: Point) => void
  /** The last finger left at this speed, in points a millisecond. */
  readonly letGo: (speed: Point) => void
  readonly turn?: (step: 1 | -1) => void
}

type Props = ViewProps & { readonly steered: Steered; readonly children: ReactNode }

const STILL: Point = { x: 0, y: 0 }

/** Every touch on it, or on what it holds, goes to one place. */
export function TouchArea({ steered, children, ...view }: Props) {
  const area = useRef<View>(null)
  const [reader] = useState(createTouchReader)

  useWheelAndKeys(area, {
    onWheel(factor, spot) {
      steered.follow({ dx: 0, dy: 0, factor, spot, fingers: 2, isUpright: false })
    },
    onArrow: steered.turn,
  })

  const release = ({ nativeEvent }: GestureResponderEvent) => {
    const { speed, doubleTap } = reader.end(nativeEvent)
    steered.letGo(speed)
    if (doubleTap) steered.doubleTap(doubleTap)
  }
  return (
    <View
      {...view}
      ref={area}
      pointerEvents="box-only"
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent }) => {
        reader.begin(nativeEvent)
        steered.hold()
      }}
      onResponderMove={({ nativeEvent }) => {
        const motion = reader.move(nativeEvent)
        if (motion) steered.follow(motion)
      }}
      onResponderRelease={release}
      onResponderTerminate={() => steered.letGo(STILL)}
    >
      {children}
    </View>
  )
}
