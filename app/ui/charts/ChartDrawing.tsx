/*
 * Paints a plot whose paths and positions are already laid out, so nothing is scaled here. The
 * grid comes first and lies under the series, and a later series covers an earlier one. Grid lines
 * follow the ticks of the left axis alone.
 */
import Svg, { G, Line, Path } from 'react-native-svg'
import { appTheme } from '@/app/ui/theme/appTheme'
import type { Plot } from './plot'

const DOT_SIZES = { line: 5, area: 5, dots: 7, bar: 0 }

/**
 * The size must be the one the plot was laid out for.
 */
type Props = { readonly plot: Plot; readonly width: number; readonly height: number }

/** The grid and the series. */
export const ChartDrawing = ({ plot: { box, shapes, y }, width, height }: Props) => (
  <Svg width={width} height={height}>
    <G stroke={appTheme.vhBorderBase}>
      {y.left.ticks.map(({ at }) => (
        <Line key={at} x1={box.left} x2={box.right} y1={at} y2={at} strokeDasharray="4,4" />
      ))}
      <Line x1={box.left} x2={box.right} y1={y.left.base} y2={y.left.base} />
    </G>
    {shapes.map(({ kind = 'line', color, fill, line, dots }, index) => (
      <G key={index} fill="none" strokeLinecap="round" strokeLinejoin="round">
        {fill && <Path d={fill} fill={color} fillOpacity={kind === 'bar' ? 1 : 0.38} />}
        {line && <Path d={line} stroke={color} strokeWidth={2} />}
        {dots && <Path d={dots} stroke={color} strokeWidth={DOT_SIZES[kind]} />}
      </G>
    ))}
  </Svg>
)
