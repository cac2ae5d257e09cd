/*
 * Sets the texts of a chart as absolutely placed labels over its drawing: units and ticks at the
 * axes, and the labels that points carry themselves. Positions come from the plot and texts for
 * points from the content, so both must describe the same series in the same order.
 */
import { StyleSheet, Text, type TextStyle } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import type { ChartContent, Plot } from './plot'
import { hasValue } from './series'
import { LABEL_GAP, LABEL_SIZE, textWidth } from './textWidth'

const LINE_HEIGHT = 16

type LabelProps = { readonly children?: string; readonly style: TextStyle }

const Label = ({ children, style }: LabelProps) => (
  // Grown labels would cover each other, and the plot.
  <Text allowFontScaling={false} numberOfLines={1} style={[styles.label, style]}>
    {children}
  </Text>
)

type Props = { readonly content: ChartContent; readonly plot: Plot; readonly width: number }

/** What is written at the axes and at points. */
export function ChartLabels({ content, plot, width }: Props) {
  const { box, shapes, x, y } = plot
  // Centres a line of text on a height: a tick at 50 gets its top at 42.
  const beside = (at: number) => ({ top: at - LINE_HEIGHT / 2 })
  const around = (at: number, text = '') => {
    // A text 30 wide gets a room of 36. In a width of 360, a label at 10 starts at 0 and one at
    // 350 starts at 324.
    const room = textWidth(text) + 6
    // The outermost labels stay inside.
    return { left: Math.max(0, Math.min(at - room / 2, width - room)), width: room }
  }
  return (
    <>
      <Label style={{ top: 0, left: 0 }}>{content.left?.unit}</Label>
      {y.left.ticks.map(({ at, text }) => (
        <Label key={at} style={{ ...beside(at), right: width - box.left + LABEL_GAP }}>
          {text}
        </Label>
      ))}
      {y.right && <Label style={{ top: 0, right: 0 }}>{content.right?.unit}</Label>}
      {y.right?.ticks.map(({ at, text }) => (
        <Label key={at} style={{ ...beside(at), left: box.right + LABEL_GAP }}>
          {text}
        </Label>
      ))}
      {x.ticks.map(({ at, text }) => (
        <Label key={at} style={{ ...around(at, text), top: box.bottom + 7 }}>
          {text}
        </Label>
      ))}
      {content.series.map(({ points }, index) => {
        // Shapes are matched to series by index, one for each.
        const { heightOf, shift } = shapes[index]!
        // A point without a value has no height to stand at, so its label is left out. This check
        // is what allows the assertion on the value below.
        const labelled = points.filter(point => point.label && hasValue(point))
        // The label's lower edge ends 4 above the point: a height of 100 gives a top of 80.
        return labelled.map(({ x: place, y: value, label }) => (
          <Label
            key={place}
            style={{
              ...around(x.at(place) + shift, label),
              top: heightOf(value!) - LINE_HEIGHT - 4,
            }}
          >
            {label}
          </Label>
        ))
      })}
    </>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    label: {
      position: 'absolute',
      fontSize: LABEL_SIZE,
      lineHeight: LINE_HEIGHT,
      textAlign: 'center',
      color: appTheme.vhTextSecondary,
    },
  }),
)
