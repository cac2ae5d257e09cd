import { StyleSheet, View } from 'react-native'
import { RadioChoices } from '@/app/ui/form/RadioChoices'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { AbnormalMark } from './AbnormalMark'
import type { CheckProps } from './checkProps'
import { judgementOf } from './jobRules'

/** Normal or abnormal. */
export function Judgement({ check, place, canEdit, onResult }: CheckProps) {
  const judged = judgementOf(check)
  if (canEdit) {
    return (
      <RadioChoices
        testID={`job.judgement.${place}`}
        label={check.name}
        choices={[
          [true, localStr('lang_job_row_well')],
          [false, localStr('lang_job_row_exception')],
        ]}
        chosen={judged}
        onChange={onResult}
      />
    )
  }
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

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row' },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    unchecked: { color: appTheme.vhErrorColor },
  }),
)
