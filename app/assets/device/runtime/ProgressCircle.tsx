import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { ringArcs } from './ringArcs'

type Props = {
  /** 1 is the whole ring; null where there is none. */
  readonly progress: number | null
  readonly size: number
  readonly thickness: number
  readonly color: string
  readonly unfilledColor: string
  /** Gaps of this colour part what is filled from the rest. */
  readonly offsetColor?: string
  readonly direction?: 'clockwise' | 'counter-clockwise'
  /** Stands in the ring. */
  readonly children?: ReactNode
}

/** A ring that fills from the top on. */
export function ProgressCircle(props: Props) {
  const { progress, size, thickness, children } = props
  const { color, unfilledColor, offsetColor, direction = 'clockwise' } = props
  const strokes = { filled: color, rest: unfilledColor, gap: offsetColor }
  const radius = (size - thickness) / 2
  const turn = 2 * Math.PI * radius
  const middle = size / 2
  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size} style={direction === 'counter-clockwise' && styles.mirrored}>
        {ringArcs(progress, offsetColor !== undefined).map(({ from, to, part }, index) => (
          <Circle
            key={index}
            cx={middle}
            cy={middle}
            r={radius}
            fill="none"
            stroke={strokes[part]}
            strokeWidth={thickness}
            strokeDasharray={[(to - from) * turn, turn]}
            strokeDashoffset={-from * turn}
            transform={`rotate(-90 ${middle} ${middle})`}
          />
        ))}
      </Svg>
      <View style={styles.hole}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  mirrored: { transform: [{ scaleX: -1 }] },
  hole: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
