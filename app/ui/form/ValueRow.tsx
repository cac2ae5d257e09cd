import { Pressable, StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { FormRow, type RowProps } from './FormRow'

type Props = RowProps & {
  readonly value?: string
  readonly placeholder?: string
  /** A long value is cut after so many lines. */
  readonly numberOfLines?: number
  /** Opens what changes the value. Without it the row is only read, and has no arrow. */
  readonly onPress?: () => void
}

export function ValueRow({ value, numberOfLines, onPress, testID, ...props }: Props) {
  const { placeholder = onPress && localStr('lang_create_alarm_ticket_select'), ...row } = props
  const content = (
    <FormRow {...row}>
      <PlainText numberOfLines={numberOfLines} style={[styles.value, !value && styles.placeholder]}>
        {value || placeholder}
      </PlainText>
      {onPress && (
        <FontIcon
          type="arrow_right"
          size={16}
          color={appTheme.vhTextSecondary}
          style={styles.arrow}
        />
      )}
    </FormRow>
  )
  if (!onPress) return content
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {content}
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    value: { ...textRoles.row, flex: 1, textAlign: 'right', color: appTheme.vhTextPrimary },
    placeholder: { color: appTheme.vhTextDisabled },
    arrow: { alignSelf: 'center', marginLeft: 6, marginRight: -4 },
    pressed: { opacity: 0.5 },
  }),
)
