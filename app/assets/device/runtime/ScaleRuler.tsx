/*
 * Draws a percentage as a mark above a bar of three bands, with a scale from 0 to 100 below. The
 * mark, the ticks and the labels are placed in percent of the width, and the bands share it by
 * flex, so they line up on a screen of any width. An error text stands below the scale, whether or
 * not there is a value.
 */
import { StyleSheet, View, type DimensionValue } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  /** In percent; null hides the mark. */
  readonly value: number | null
  readonly errStr?: string
}

/**
 * The two limits split the bar into bands of 30, 50 and 20, and also decide the colour of the
 * number.
 */
const LOW = 30
const HIGH = 80
/**
 * Even numbers from 0 to 100. Multiples of 10 get a taller tick and a label.
 */
const TICKS = Array.from({ length: 51 }, (_, index) => 2 * index)
/**
 * The mark and the labels have fixed widths, so that a negative margin of half of it centres them
 * on their percentage: 20 to the left for the mark, 15 for a label.
 */
const MARK = 40
const LABEL = 30

const at = (percent: number): DimensionValue => `${percent}%`

/** A scale whose middle is what is normal. */
export function ScaleRuler({ value, errStr }: Props) {
  // Both limits are outside the normal band: 30 and 80 are coloured as unusual, 31 and 79 are not.
  const isNormal = value !== null && value > LOW && value < HIGH
  return (
    <View testID="device.demandRatio" style={styles.ruler}>
      {value !== null && (
        <View style={[styles.mark, { left: at(value) }]}>
          <PlainText allowFontScaling={false} style={[styles.value, !isNormal && styles.unusual]}>
            {`${value}%`}
          </PlainText>
          <FontIcon type="icon_arrow_unfold" size={12} color={appTheme.vhTextSecondary} />
        </View>
      )}
      <View style={styles.bar}>
        <View style={[styles.band, styles.warning, { flex: LOW }]} />
        <View style={[styles.band, { flex: HIGH - LOW }]} />
        <View style={[styles.band, styles.warning, { flex: 100 - HIGH }]} />
      </View>
      <View style={styles.scale}>
        {TICKS.map(tick => (
          <View
            key={tick}
            style={[styles.tick, { left: at(tick), height: tick % 10 === 0 ? 6 : 3 }]}
          />
        ))}
        {TICKS.filter(tick => tick % 10 === 0).map(tick => (
          <PlainText key={tick} allowFontScaling={false} style={[styles.label, { left: at(tick) }]}>
            {tick}
          </PlainText>
        ))}
      </View>
      {errStr && <PlainText style={styles.reason}>{errStr}</PlainText>}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    ruler: { marginHorizontal: 10, paddingVertical: 12 },
    mark: { width: MARK, marginLeft: -MARK / 2, alignItems: 'center' },
    value: { fontSize: 12, color: appTheme.vhTextSecondary },
    unusual: { color: appTheme.vhErrorNormal },
    bar: { height: 12, flexDirection: 'row', borderRadius: 2, overflow: 'hidden' },
    band: { backgroundColor: appTheme.vhBorderBase },
    warning: { backgroundColor: appTheme.vhErrorNormal },
    scale: { height: 24 },
    tick: { position: 'absolute', top: 0, width: 1, backgroundColor: appTheme.vhTextDisabled },
    label: {
      position: 'absolute',
      top: 7,
      width: LABEL,
      marginLeft: -LABEL / 2,
      fontSize: 10,
      textAlign: 'center',
      color: appTheme.vhTextSecondary,
    },
    reason: { ...textRoles.note, textAlign: 'center', color: appTheme.vhErrorNormal },
  }),
)
