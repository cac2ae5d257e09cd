import { useEffect, useState, type ReactNode } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { SpinView } from '@/app/ui/widgets/SpinView'
import { ringArcs, type RingArc } from './ringArcs'

type Progress = number | null

type Props = {
  /** 1 is the whole ring; null where there is none. An animated one counts as 0 until it moves. */
  readonly progress: Progress | Animated.Value
  readonly size: number
  readonly thickness: number
  readonly color: string
  /** Left out, the rest of the ring is not drawn. */
  readonly unfilledColor?: string
  /** Gaps of this colour part what is filled from the rest. */
  readonly offsetColor?: string
  readonly direction?: 'clockwise' | 'counter-clockwise'
  /** Of a line around the ring. */
  readonly borderWidth?: number
  readonly borderColor?: string
  /** Nobody knows how much is done: nothing is filled, and an open line turns around the ring. */
  readonly indeterminate?: boolean
  /** Stands in the ring. A function gets the latest progress. */
  readonly children?: ReactNode | ((progress: Progress) => ReactNode)
}

/** How much of a circle the turning line takes. */
const OPEN = 0.9

/** What `progress` is now; an animated one is followed for as long as the ring shows. */
function useLatest(progress: Props['progress']): Progress {
  const [latest, setLatest] = useState(0)
  useEffect(() => {
    if (!(progress instanceof Animated.Value)) return
    const listener = progress.addListener(({ value }) => setLatest(value))
    return () => progress.removeListener(listener)
  }, [progress])
  return progress instanceof Animated.Value ? latest : progress
}

type ArcProps = Pick<RingArc, 'from' | 'to'> & {
  readonly size: number
  /** How far inside the edge it runs. */
  readonly inset?: number
  readonly width: number
  readonly color?: string
}

function Arc({ from, to, size, inset = 0, width, color }: ArcProps) {
  const middle = size / 2
  const radius = (size - width) / 2 - inset
  const turn = 2 * Math.PI * radius
  return (
    <Circle
      cx={middle}
      cy={middle}
      r={radius}
      fill="none"
      stroke={color}
      strokeWidth={width}
      strokeDasharray={[(to - from) * turn, turn]}
      strokeDashoffset={-from * turn}
      transform={`rotate(-90 ${middle} ${middle})`}
    />
  )
}

/** A ring that fills from the top on. */
export function ProgressCircle(props: Props) {
  const { size, thickness, borderWidth, borderColor, indeterminate = false, children } = props
  const { color, unfilledColor, offsetColor, direction = 'clockwise' } = props
  const progress = useLatest(props.progress)
  const strokes = { filled: color, rest: unfilledColor, gap: offsetColor }
  const border = borderWidth || (indeterminate ? 1 : 0)
  const arcs = ringArcs(progress, offsetColor !== undefined)
  const drawing = (
    <Svg width={size} height={size} style={direction === 'counter-clockwise' && styles.mirrored}>
      {arcs.map(
        ({ from, to, part }, index) =>
          (part === 'rest' || !indeterminate) && (
            <Arc
              key={index}
              {...{ from, to, size }}
              inset={border}
              width={thickness}
              color={strokes[part]}
            />
          ),
      )}
      {border > 0 && (
        <Arc
          from={0}
          to={indeterminate ? OPEN : 1}
          size={size}
          width={border}
          color={borderColor ?? color}
        />
      )}
    </Svg>
  )
  return (
    <View style={{ width: size, height: size }}>
      {indeterminate ? <SpinView>{drawing}</SpinView> : drawing}
      <View style={styles.hole}>
        {typeof children === 'function' ? children(progress) : children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  mirrored: { transform: [{ scaleX: -1 }] },
  hole: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
