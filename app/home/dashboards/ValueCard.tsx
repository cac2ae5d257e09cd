/*
 * Shows a number with its unit, and under it one badge for each change that the card's settings
 * ask for. Name, value and unit come from the original data, while changesOf picks the changes,
 * writes their texts and judges them. The badge only turns that judgement into colours.
 */
import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { valueText, type Analysis } from './analysis'
import { CardFigure } from './CardFigure'
import { changesOf } from './widgetRules'

/** A number, and how it has changed. */
export function ValueCard({ analysis }: { readonly analysis: Analysis }) {
  // Original data can be null; the empty object then leaves all three undefined, and the name and
  // unit fall back to empty texts.
  const { name, value, uomName } = analysis.originalData ?? {}
  return (
    <CardFigure analysis={analysis} name={name ?? ''} value={valueText(value) + (uomName ?? '')}>
      <View style={styles.badges}>
        {changesOf(analysis).map(({ key, text, isGood }) => (
          <View key={key} style={[styles.badge, isGood ? styles.good : styles.bad]}>
            <PlainText style={[styles.text, isGood ? styles.goodText : styles.badText]}>
              {`${localStr(key)} ${text}`}
            </PlainText>
          </View>
        ))}
      </View>
    </CardFigure>
  )
}

/**
 * Good and bad do not mean up and down: a change of -5 % is drawn as good where the settings say
 * that less is better.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4 },
    badge: { paddingHorizontal: 6, borderWidth: 1, borderRadius: 4 },
    good: { borderColor: appTheme.vhSuccessBorder, backgroundColor: appTheme.vhSuccessBg },
    bad: { borderColor: appTheme.vhErrorBorder, backgroundColor: appTheme.vhErrorBg },
    text: textRoles.note,
    goodText: { color: appTheme.vhSuccessNormal },
    badText: { color: appTheme.vhErrorNormal },
  }),
)
