/*
 * Shows two figures side by side: the value of the answer's first series and the target from the
 * card's settings. Both pass through valueText, so they are rounded to two decimals alike, and
 * both carry the same unit.
 */
import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { valueText, type Analysis } from './analysis'

/** What was reached, beside what should be. */
export function TargetCard({ analysis: { cardInfo, series } }: { readonly analysis: Analysis }) {
  // The unit comes from the first refer object, not from the series; without one the figures stand
  // alone.
  const unit = cardInfo?.referObjects?.[0]?.uomName ?? ''
  // Each key serves as the React key and as the text to translate, so the two must stay different.
  const values = [
    { key: '实际值', value: series?.[0]?.value },
    { key: '年指标值', value: cardInfo?.dataConfig?.targetValue },
  ] as const
  return (
    <View style={styles.row}>
      {values.map(({ key, value }) => (
        <View key={key} style={styles.half}>
          <PlainText style={styles.name}>{localStr(key)}</PlainText>
          <PlainText style={styles.value}>{`${valueText(value)} ${unit}`}</PlainText>
        </View>
      ))}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 16 },
    half: { flex: 1 },
    name: { ...textRoles.note, color: appTheme.vhTextSecondary },
    value: { ...textRoles.title, color: appTheme.vhTextTitle },
  }),
)
