/*
 * Draws a bar for the highest demand of each phase and a dashed line at the breaker's setting.
 * Bars and lines are SVG, while the texts are native views laid over it, so both must be placed by
 * the same two scales. Nothing is drawn until the layout has told the width.
 */
import { scaleLinear, scalePoint } from 'd3-scale'
import { Fragment, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { Line, Rect } from 'react-native-svg'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { demandRange } from './demandRange'

type Props = {
  /** The long-delay setting of the breaker, in amperes. */
  readonly limit: number
  /** The highest demand of each phase. */
  readonly demands: readonly number[]
}

const HEIGHT = 220
/**
 * Room left of the plot for the label of the limit, whose style takes its width from this.
 */
const LEFT = 84
const RIGHT = 16
/**
 * The line height of the texts, which also serves to place them, so the two cannot drift apart.
 */
const LINE = 16
const WIDEST = 48
/**
 * Matched to the demands by position: they must come in this order, and there may be no more than
 * three.
 */
const PHASES = ['A', 'B', 'C']

/** What each phase has carried at most, against the current at which the breaker opens. */
export function MaxDemandChart({ limit, demands }: Props) {
  const [width, setWidth] = useState(0)
  // The range is turned round, since y grows downwards on the screen. The limit is part of the
  // input, so that its line counts in the range and not just the bars.
  const y = scaleLinear(demandRange([limit, ...demands]), [HEIGHT, 0])
  // For a width of 400 the points lie between 84 and 384. Three points with half a step at either
  // end make a step of 100, and so 134, 234 and 334.
  const x = scalePoint(PHASES, [LEFT, width - RIGHT]).padding(0.5)
  const room = x.step()
  // A step of 100 would allow 80, so the cap of 48 holds; a step of 50 gives 40 and leaves a gap
  // between the bars.
  const barWidth = Math.min(WIDEST, 0.8 * room)
  // The axis lies at the value zero, which is not the bottom of the plot if the range reaches
  // below zero.
  const [axis, limitAt] = [y(0), y(limit)]
  const { vhErrorNormal, vhSuccessNormal, vhBorderBase, vhTextSecondary } = appTheme
  // Puts the lower edge of a text 2 above `at`: for 100 the top is 82, and 16 more make 98.
  const above = (at: number): ViewStyle => ({ top: at - LINE - 2 })
  // A demand equal to the limit already counts as reached and turns its bar red. A negative one
  // hangs below the axis but is labelled 0A. The label of the limit is centred on its line, except
  // near the axis, where it is held so that it does not reach below it.
  return (
    <View
      testID="circuit.demand"
      style={styles.chart}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <Svg width={width} height={HEIGHT}>
          {demands.map((demand, index) => (
            <Rect
              key={index}
              x={x(PHASES[index]!)! - barWidth / 2}
              y={Math.min(axis, y(demand))}
              width={barWidth}
              height={Math.abs(axis - y(demand))}
              fill={demand >= limit ? vhErrorNormal : vhSuccessNormal}
            />
          ))}
          <Line x1={LEFT} x2={width - RIGHT} y1={axis} y2={axis} stroke={vhBorderBase} />
          <Line
            x1={LEFT}
            x2={width - RIGHT}
            y1={limitAt}
            y2={limitAt}
            stroke={vhTextSecondary}
            strokeDasharray="3,5"
          />
        </Svg>
      )}
      {width > 0 && (
        <>
          <PlainText
            allowFontScaling={false}
            style={[styles.limit, { top: Math.min(limitAt, axis - LINE / 2) - LINE / 2 }]}
          >
            {`Ir=${limit}A`}
          </PlainText>
          {demands.map((demand, index) => {
            // As wide as one step and centred on the point, so that centred text stands over its
            // bar: 134 - 50 = 84.
            const place = { left: x(PHASES[index]!)! - room / 2, width: room }
            return (
              <Fragment key={index}>
                <PlainText
                  allowFontScaling={false}
                  style={[styles.text, place, above(Math.min(axis, y(demand)))]}
                >
                  {`${Math.max(0, demand)}A`}
                </PlainText>
                <PlainText allowFontScaling={false} style={[styles.text, place, { top: axis + 4 }]}>
                  {`${PHASES[index]}相电流\n最大需量`}
                </PlainText>
              </Fragment>
            )
          })}
        </>
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    chart: { height: HEIGHT + LINE },
    text: {
      position: 'absolute',
      fontSize: 12,
      lineHeight: LINE,
      textAlign: 'center',
      color: appTheme.vhTextSecondary,
    },
    limit: {
      position: 'absolute',
      left: 0,
      width: LEFT - 6,
      fontSize: 14,
      lineHeight: LINE,
      textAlign: 'right',
      color: appTheme.vhErrorNormal,
    },
  }),
)
