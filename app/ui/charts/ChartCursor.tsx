/*
 * Lays a cursor over the chart at one horizontal position: a dashed line, a dot for each reading
 * that has a height, and a text bubble at the top. All positions are in the chart's own
 * coordinates, already worked out by the caller.
 */
import { StyleSheet, View } from 'react-native'
import Svg, { Line } from 'react-native-svg'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Plot } from './plot'
import type { Reading } from './readings'
import { LABEL_SIZE, textWidth } from './textWidth'

const DOT = 10
const INSET = 8

type Props = {
  readonly box: Plot['box']
  readonly width: number
  readonly at: number
  readonly readings: readonly Reading[]
  readonly text: string
}

/** A line where the user points, a mark on every point there, and a bubble that covers none. */
export function ChartCursor({ box, width, at, readings, text }: Props) {
  const height = box.bottom - box.top
  // The width is estimated from the text, not measured. It holds only while the bubble uses the
  // same inset and label size and its font does not scale.
  const room = textWidth(text) + 2 * INSET
  // Centres the bubble, then keeps it inside. With a width of 360 and a room of 80, a cursor at 10
  // gives left 0, one at 180 gives 140, and one at 350 gives 280.
  const left = Math.max(0, Math.min(at - room / 2, width - room))
  // The overlay takes no touches, so they reach what lies beneath.
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Svg width={2} height={height} style={[styles.line, { left: at - 1, top: box.top }]}>
        <Line x1={1} x2={1} y2={height} stroke={appTheme.vhTextSecondary} strokeDasharray="4,4" />
      </Svg>
      {readings.map(
        ({ color, height: y }, index) =>
          y !== undefined && (
            <View
              key={index}
              style={[styles.dot, { left: at - DOT / 2, top: y - DOT / 2, backgroundColor: color }]}
            />
          ),
      )}
      <View style={[styles.bubble, { left }]}>
        <PlainText allowFontScaling={false} style={styles.text}>
          {text}
        </PlainText>
      </View>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    line: { position: 'absolute' },
    dot: {
      position: 'absolute',
      width: DOT,
      height: DOT,
      borderWidth: 2,
      borderColor: appTheme.vhBgContainer,
      borderRadius: DOT / 2,
    },
    bubble: {
      position: 'absolute',
      top: 0,
      height: 24,
      justifyContent: 'center',
      paddingHorizontal: INSET,
      borderRadius: 4,
      backgroundColor: appTheme.vhBgSpotlight,
    },
    text: { fontSize: LABEL_SIZE, color: appTheme.vhTextInverse },
  }),
)
