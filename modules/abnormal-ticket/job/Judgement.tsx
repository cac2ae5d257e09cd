import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { AbnormalMark } from './AbnormalMark'
import type { CheckProps } from './checkProps'
import { judgementOf } from './jobRules'

const CHOICES = [
  [true, 'lang_job_row_well'],
  [false, 'lang_job_row_exception'],
] as const

/** Normal or abnormal. */
export function Judgement({ check, place, canEdit, onResult }: CheckProps) {
  const judged = judgementOf(check)
  if (!canEdit) {
    if (judged === false) {
      return (
        <View style={styles.row}>
          <AbnormalMark />
        </View>
      )
    }
    return (
      <PlainText style={[styles.text, judged === undefined && styles.unchecked]}>
        {localStr(judged ? 'lang_job_row_well' : 'lang_job_row_no_check')}
      </PlainText>
    )
  }
  return (
    <View style={styles.row} role="radiogroup" aria-label={check.name}>
      {CHOICES.map(([value, text]) => (
        <Pressable
          key={text}
          testID={`job.judgement.${place}.${value}`}
          role="radio"
          aria-checked={judged === value}
          style={styles.choice}
          onPress={() => onResult(value)}
        >
          <View style={[styles.ring, judged === value && styles.chosen]}>
            {judged === value && <View style={styles.dot} />}
          </View>
          <PlainText style={styles.text}>{localStr(text)}</PlainText>
        </Pressable>
      ))}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row' },
    choice: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    ring: {
      width: 18,
      height: 18,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 9,
      borderColor: appTheme.vhBorderBase,
    },
    chosen: { borderColor: appTheme.vhBrandNomarl },
    dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: appTheme.vhBrandNomarl },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    unchecked: { color: appTheme.vhErrorColor },
  }),
)
