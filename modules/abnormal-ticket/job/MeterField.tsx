import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { toast } from '@/app/ui/dialogs/toast'
import { readingKeyboard } from '@/app/ui/form/readingKeyboard'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { AbnormalMark } from './AbnormalMark'
import type { CheckProps } from './checkProps'
import { isAbnormal, isCleanNumber, isFilled } from './jobRules'

/** A reading, and whether it lies outside its bounds. */
export function MeterField({ check, place, canEdit, onResult }: CheckProps) {
  const [isFocused, setFocused] = useState(false)
  const text = String(check.result ?? '')
  const isWrong = isFilled(check) && !isCleanNumber(text)
  const color = isWrong && !isFocused ? appTheme.vhErrorColor : appTheme.vhTextPrimary

  const leave = () => {
    setFocused(false)
    if (isWrong) toast.showInfo(localStr('lang_job_row_only_number'), undefined, 1.5)
  }
  return (
    <View style={styles.row}>
      {isAbnormal(check) && <AbnormalMark />}
      {canEdit ? (
        <PlainTextInput
          testID={`job.reading.${place}`}
          aria-label={check.name}
          value={text}
          onChangeText={onResult}
          onFocus={() => setFocused(true)}
          onBlur={leave}
          placeholder={localStr('lang_job_row_please_input')}
          placeholderTextColor={appTheme.vhTextDisabled}
          keyboardType={readingKeyboard()}
          returnKeyType="done"
          returnKeyLabel={localStr('lang_job_row_done')}
          enablesReturnKeyAutomatically
          style={[styles.field, { color }]}
        />
      ) : (
        <PlainText style={[styles.text, !isFilled(check) && styles.unchecked]}>
          {isFilled(check) ? text : localStr('lang_job_row_no_check')}
        </PlainText>
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    // Beside a long name on a narrow phone, the mark goes above the field.
    row: {
      flexShrink: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
      columnGap: 8,
      rowGap: 4,
    },
    field: {
      ...textRoles.body,
      width: 112,
      height: 36,
      paddingVertical: 0,
      paddingHorizontal: 8,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
      textAlign: 'right',
    },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    unchecked: { color: appTheme.vhErrorColor },
  }),
)
