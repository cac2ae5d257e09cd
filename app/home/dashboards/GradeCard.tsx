/*
 * Draws a card's number above a bar of three coloured levels, with a small mark over the level
 * reached and the two limits below. The number comes from the original data, the limits and the
 * colour order from the card's settings, and gradeOf turns the three into an index. That index
 * picks both the cell that holds the mark and the mark's colour.
 */
import { StyleSheet, View } from 'react-native'
import { formatNumberThousands } from '@/app/core/common/miscUtils'
import { localStr } from '@/app/core/texts/localization'
import { SvgIcon } from '@/app/ui/icons/SvgIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { valueText, type Analysis } from './analysis'
import { CardFigure } from './CardFigure'
import { gradeOf } from './widgetRules'

const LEVELS = ['一般', '良好', '优秀'] as const
const COLORS = ['#FF4D4F', '#FAAD14', '#3DCD58']
/**
 * Array reverse works in place, so it runs on a copy; without that COLORS would be turned round as
 * well.
 */
const REVERSED = [...COLORS].reverse()

/** Points down at the level of the value. */
const MARK = { width: 20, height: 10, viewBox: '0 0 20 10' }

/** A number, and which of three levels it has reached. */
export function GradeCard({ analysis }: { readonly analysis: Analysis }) {
  const { name, dataConfig, referObjects } = analysis.cardInfo ?? {}
  const { CriticalValue1: first, CriticalValue2: second, colorReverse } = dataConfig ?? {}
  const value = analysis.originalData?.value
  // With limits 60 and 85, a value of 60 gives 0, 60.1 gives 1 and 85 gives 2. Without a number to
  // compare it is undefined, which matches no index, so no mark is drawn.
  const grade = gradeOf(value, first, second)
  const colors = colorReverse ? REVERSED : COLORS
  const unit = referObjects?.[0]?.uomName ?? ''
  return (
    <>
      <CardFigure analysis={analysis} name={name ?? '-'} value={`${valueText(value)} ${unit}`} />
      <View style={styles.marks}>
        {LEVELS.map((level, index) => (
          <View key={level} style={styles.cell}>
            {index === grade && (
              <SvgIcon svg={MARK} paths={[{ d: 'M0 0H20L10 10Z', fill: colors[index] }]} />
            )}
          </View>
        ))}
      </View>
      <View style={styles.bar}>
        {LEVELS.map((level, index) => (
          <View key={level} style={[styles.cell, { backgroundColor: colors[index] }]}>
            <PlainText allowFontScaling={false} style={styles.level}>
              {localStr(level)}
            </PlainText>
          </View>
        ))}
      </View>
      <View style={styles.scale}>
        {[first, second].map((bound, index) => (
          <PlainText key={index} style={[styles.cell, styles.bound]}>
            {formatNumberThousands(bound)}
          </PlainText>
        ))}
      </View>
    </>
  )
}

/**
 * Side margins of a sixth leave two cells of a third each, centred at one third and two thirds of
 * the bar. The fixed height of the marks keeps the bar in place when no mark is drawn.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    marks: { flexDirection: 'row', height: 10, marginTop: 12, marginBottom: 4 },
    bar: { flexDirection: 'row', height: 20, borderRadius: 4, overflow: 'hidden' },
    level: { fontSize: 12, color: 'white' },
    // Each bound stands under the border between two levels.
    scale: { flexDirection: 'row', marginTop: 4, marginHorizontal: '16.66%' },
    bound: { ...textRoles.note, textAlign: 'center', color: appTheme.vhTextSecondary },
  }),
)
