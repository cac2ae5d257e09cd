/*
 * Draws a half circle in one colour, draws it again in the warning colour from a given share to
 * the right end, and sets a knob on top. One function turns a share into a point on the arc for
 * both paths and the knob, so they agree.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Path } from 'react-native-svg'
import { appTheme } from '@/app/ui/theme/appTheme'

type Props = {
  /** 0 is the left end, 1 the right one. */
  readonly value: number
  readonly radius?: number
  readonly thickness?: number
  readonly color?: string
  /** Where the zone begins that warns. */
  readonly warnsFrom?: number
  /** Stands under the arc. */
  readonly children?: ReactNode
}

/** A scale as a half circle, with a knob at the value. */
export function SemiCircleGauge({
  value,
  radius = 100,
  thickness = 10,
  color = appTheme.vhBrandNomarl,
  warnsFrom = 0.8,
  children,
}: Props) {
  // The margin of one thickness holds the knob, which reaches 0.95 of it from its centre: 0.7 for
  // the radius and 0.25 for half its border.
  const middle = radius + thickness
  const placeOf = (share: number) => ({
    cx: middle - radius * Math.cos(share * Math.PI),
    cy: middle - radius * Math.sin(share * Math.PI),
  })
  // Runs clockwise to the right end. By default a share of 0.8 starts near 191, 51 and ends at
  // 210, 110.
  const arcFrom = (share: number) => {
    const { cx, cy } = placeOf(share)
    return `M${cx} ${cy}A${radius} ${radius} 0 0 1 ${middle + radius} ${middle}`
  }
  const size = { width: 2 * middle, height: middle + thickness }
  return (
    <View style={size}>
      <Svg {...size} fill="none" strokeWidth={thickness}>
        <Path d={arcFrom(0)} stroke={color} />
        <Path d={arcFrom(warnsFrom)} stroke={appTheme.vhErrorNormal} />
        <Circle
          {...placeOf(Math.min(Math.max(0, value), 1))}
          r={0.7 * thickness}
          fill="white"
          stroke={color}
          strokeWidth={thickness / 2}
        />
      </Svg>
      <View style={styles.below}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  below: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'flex-end' },
})
