import { memo, useImperativeHandle, useRef, useState, type Ref } from 'react'
import { StyleSheet, View, type GestureResponderEvent, type ViewProps } from 'react-native'
import Svg, { Path, Rect } from 'react-native-svg'
import { useNoSwipeBack } from '@/app/ui/scene/useNoSwipeBack'
import { svgToJpeg } from '@/platform/svgToJpeg'
import { begin, extend, pathOf, type Stroke } from './strokes'

export type Signature = {
  readonly isEmpty: () => boolean
  readonly clear: () => void
  /** The drawing as a JPEG in Base64, without a "data:" before it. */
  readonly toJpeg: () => Promise<string>
}

type Props = ViewProps & {
  readonly ref?: Ref<Signature>
  /** The pen comes down. */
  readonly onStroke?: () => void
}

const Line = memo(({ stroke }: { readonly stroke: Stroke }) => (
  <Path
    d={pathOf(stroke)}
    fill="none"
    stroke="black"
    strokeWidth={4}
    strokeLinecap="round"
    strokeLinejoin="round"
  />
))
Line.displayName = 'Line'

/** White paper to write on with a finger, in both colour schemes. Its owner gives it a size. */
export function SignaturePad({ ref, onStroke, style, ...view }: Props) {
  const drawing = useRef<Svg>(null)
  const finger = useRef({ id: '', left: 0, top: 0 })
  const [strokes, setStrokes] = useState<readonly Stroke[]>([])
  const isEmpty = strokes.length === 0

  useImperativeHandle(
    ref,
    () => ({
      isEmpty: () => isEmpty,
      clear: () => setStrokes([]),
      toJpeg: () => svgToJpeg(drawing.current!),
    }),
    [isEmpty],
  )

  // A stroke from the left edge would take the user back to the screen before.
  useNoSwipeBack(true)

  const putDown = ({ nativeEvent }: GestureResponderEvent) => {
    const { identifier, pageX, pageY, locationX: x, locationY: y } = nativeEvent
    finger.current = { id: identifier, left: pageX - x, top: pageY - y }
    setStrokes(drawn => [...drawn, begin({ x, y })])
    onStroke?.()
    // Nothing around the pad may scroll along.
    return true
  }
  const draw = ({ nativeEvent }: GestureResponderEvent) => {
    const { id, left, top } = finger.current
    const touch = nativeEvent.touches.find(({ identifier }) => identifier === id)
    if (!touch) return
    const pen = { x: touch.pageX - left, y: touch.pageY - top }
    setStrokes(drawn => {
      const stroke = drawn.at(-1)
      // The paper may have been cleared under the finger.
      return stroke ? [...drawn.slice(0, -1), extend(stroke, pen)] : drawn
    })
  }

  return (
    <View
      {...view}
      style={[styles.paper, style]}
      pointerEvents="box-only"
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={putDown}
      onResponderMove={draw}
    >
      <Svg ref={drawing} width="100%" height="100%">
        <Rect width="100%" height="100%" fill="white" />
        {strokes.map((stroke, index) => (
          <Line key={index} stroke={stroke} />
        ))}
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  // A browser would scroll instead.
  paper: { overflow: 'hidden', backgroundColor: 'white', touchAction: 'none' } as object,
})
