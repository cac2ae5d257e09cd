/*
 * Draws a fixed sketch of a breaker's trip curve, with dashed guides and labels for the set
 * values. Nothing in it depends on the device: all positions are constants, and only the colours
 * come from the theme.
 */
import { StyleSheet, View } from 'react-native'
import Svg, { Line, Path, Text } from 'react-native-svg'
import { appTheme } from '@/app/ui/theme/appTheme'

/**
 * There is no viewBox, so coordinates are layout units, and another size here would crop or pad
 * the drawing, not scale it.
 */
const WIDTH = 300
const HEIGHT = 200

/** Where each set value stands: along the current, or along the time. */
const CURRENTS = [
  ['Ir', 84],
  ['Isd', 168],
  ['Ii', 236],
] as const
/**
 * These are heights, and y grows downwards: tr at 70 stands above tsd at 130 and so means the
 * longer time.
 */
const TIMES = [
  ['tr', 70],
  ['tsd', 130],
] as const
const LEFT = 36
const FOOT = 172

/** Shows what the set values of a breaker mean: the more current, the sooner it opens. */
export function TripCurve() {
  const { vhBrandNomarl, vhTextSecondary, vhBorderBase } = appTheme
  const guide = { stroke: vhBorderBase, strokeDasharray: '3,4' }
  const label = { fill: vhTextSecondary, fontSize: 12 }
  // The curve repeats the positions above as plain numbers: it starts at 84 (Ir), falls at 168
  // (Isd) to 130 (tsd), and falls again at 236 (Ii). Whoever moves a guide must move the path too.
  return (
    <View style={styles.box} accessible={false} aria-hidden>
      <Svg width={WIDTH} height={HEIGHT}>
        {CURRENTS.map(([name, x]) => (
          <Line key={name} x1={x} x2={x} y1={16} y2={FOOT} {...guide} />
        ))}
        {TIMES.map(([name, y]) => (
          <Line key={name} x1={LEFT} x2={284} y1={y} y2={y} {...guide} />
        ))}
        <Path
          d={`M${LEFT} 10V${FOOT}H290`}
          fill="none"
          stroke={vhTextSecondary}
          strokeLinecap="round"
        />
        <Path
          d="M84 16V34C90 62 128 88 168 98V130H236V160H284"
          fill="none"
          stroke={vhBrandNomarl}
          strokeWidth={3}
          strokeLinejoin="round"
        />
        {CURRENTS.map(([name, x]) => (
          <Text key={name} x={x} y={FOOT + 17} textAnchor="middle" {...label}>
            {name}
          </Text>
        ))}
        {TIMES.map(([name, y]) => (
          <Text key={name} x={LEFT - 8} y={y + 4} textAnchor="end" {...label}>
            {name}
          </Text>
        ))}
        <Text x={LEFT - 8} y={18} textAnchor="end" {...label}>
          t
        </Text>
        <Text x={290} y={FOOT + 17} textAnchor="end" {...label}>
          I
        </Text>
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({ box: { alignItems: 'center', marginBottom: 8 } })
