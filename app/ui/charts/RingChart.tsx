/*
 * Draws slices as a ring of SVG paths. The pie from d3 turns values into angles, its arc turns
 * angles into path strings around 0,0, and a group moves them to the middle. The children lie in a
 * layer centred over the drawing.
 */
import { arc, pie, type PieArcDatum } from 'd3-shape'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { G, Path } from 'react-native-svg'
import { appTheme } from '@/app/ui/theme/appTheme'

type Slice = { readonly value: number; readonly color: string }

type Props = {
  readonly slices: readonly Slice[]
  readonly size?: number
  /** The radius of the hole; 0 makes a pie. */
  readonly hole?: number
  /** Stands in the hole. */
  readonly children?: ReactNode
}

/** Shares of a whole, clockwise from the top. Where all are 0, the ring has equal parts. */
export function RingChart({ slices, size = 120, hole = size / 3, children }: Props) {
  // Negative values count as 0, so 3, 1 and -2 get 270, 90 and 0 degrees. With nothing above 0,
  // each angle would be 0 and no ring would show.
  const isZero = slices.every(({ value }) => value <= 0)
  // Without the null, d3 would order the slices by size and not as given.
  const shares = pie<Slice>()
    .sort(null)
    .value(({ value }) => (isZero ? 1 : Math.max(0, value)))
  const draw = arc<PieArcDatum<Slice>>()
    .innerRadius(hole)
    .outerRadius(size / 2)
  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size}>
        <G
          x={size / 2}
          y={size / 2}
          stroke={appTheme.vhBgContainer}
          strokeWidth={slices.length > 1 ? 1.5 : 0}
        >
          {shares([...slices]).map(share => (
            <Path key={share.index} d={draw(share) ?? undefined} fill={share.data.color} />
          ))}
        </G>
      </Svg>
      <View style={styles.hole}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  hole: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
