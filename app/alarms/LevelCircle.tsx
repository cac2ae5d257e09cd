/*
 * Draws a filled circle with the letter of the alarm's level, taking both colour and letter from
 * `configLevel`.
 */
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { AlarmRecord } from './alarmRecords'
import { configLevel } from './alarmRules'

/** How urgent an alarm is, to be seen from an arm's length. */
export function LevelCircle({ alarm }: { readonly alarm: AlarmRecord }) {
  // An unknown level leaves the circle grey and empty; a resolved alarm turns grey but keeps its
  // letter.
  const { color, levelText } = configLevel(alarm)
  return (
    <View style={[styles.circle, { backgroundColor: color }]}>
      <PlainText
        maxFontSizeMultiplier={1.3}
        style={[styles.letter, { color: appTheme.vhTextInverse }]}
      >
        {levelText}
      </PlainText>
    </View>
  )
}

/**
 * The radius is half of 44, so the three sizes change together. At the largest scale the letter
 * measures 16 × 1.3 = 20.8 and still fits.
 */
const styles = StyleSheet.create({
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  letter: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
})
