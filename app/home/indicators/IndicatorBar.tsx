/*
 * Draws a value as a line over a two-coloured ground, with a mark and a label at the target if
 * there is one. The lengths come in as shares of the width and become percentages. Only the label
 * needs measured pixels, which arrive through onLayout after the first layout and cause another
 * render.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { barOf } from './indicatorRules'

type Props = {
  readonly bar: ReturnType<typeof barOf>
  /** The target, as it stands below its mark. */
  readonly targetText: string
}

/**
 * A share of 0.25 becomes 25%.
 */
const percent = (share: number) => `${share * 100}%` as const

/** A year's value as a line on a ground that changes its colour at the target. */
export function IndicatorBar({ bar: { value, mark, ground, grounds, color }, targetText }: Props) {
  const [width, setWidth] = useState(0)
  const [labelWidth, setLabelWidth] = useState(0)
  // Centres the label under the mark but keeps it inside the box. With a width of 300 and a label
  // of 80, a mark at 0.5 gives 110, one at 0.9 gives 220 instead of 230, and one at 0.05 gives 0
  // instead of -25.
  const left = Math.max(0, Math.min((mark ?? 0) * width - labelWidth / 2, width - labelWidth))
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.box}>
      <View style={styles.ground}>
        <View style={{ width: percent(ground), backgroundColor: grounds[0] }} />
        <View style={{ flex: 1, backgroundColor: grounds[1] }} />
      </View>
      <View style={[styles.line, { width: percent(value), backgroundColor: color }]} />
      {mark !== undefined && (
        <>
          <View style={[styles.mark, { left: percent(mark) }]} />
          <PlainText
            onLayout={({ nativeEvent }) => setLabelWidth(nativeEvent.layout.width)}
            style={[styles.label, { left }]}
          >
            {targetText}
          </PlainText>
        </>
      )}
    </View>
  )
}

/**
 * Line, mark and label are absolute and add no height, so the padding below the box makes room for
 * the label. The line, 8 high at 6, sits in the middle of the ground of 20, and the mark reaches 4
 * beyond it on both sides.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: { marginTop: 16, paddingBottom: 28 },
    ground: { flexDirection: 'row', height: 20, borderRadius: 10, overflow: 'hidden' },
    line: { position: 'absolute', top: 6, height: 8, borderRadius: 4 },
    mark: {
      position: 'absolute',
      top: -4,
      width: 2,
      height: 28,
      marginLeft: -1,
      backgroundColor: appTheme.vhTextTitle,
    },
    label: {
      ...textRoles.note,
      position: 'absolute',
      top: 26,
      color: appTheme.vhTextSecondary,
    },
  }),
)
