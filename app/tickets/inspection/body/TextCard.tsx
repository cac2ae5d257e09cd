import { StyleSheet } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import type { TextBlock } from './blocks'

const LONGEST = 1000

type FieldProps = {
  readonly label?: string
  readonly text: string
  readonly placeholder: string
  readonly onChange: (text: string) => void
  readonly onFocus?: () => void
  readonly testID: string
}

export const LongTextField = (props: FieldProps) => (
  <PlainTextInput
    testID={props.testID}
    aria-label={props.label ?? props.placeholder}
    multiline
    maxLength={LONGEST}
    value={props.text}
    onChangeText={props.onChange}
    onFocus={props.onFocus}
    placeholder={props.placeholder}
    placeholderTextColor={appTheme.vhTextDisabled}
    style={styles.field}
  />
)

type Props = Pick<FieldProps, 'onChange' | 'onFocus' | 'testID'> & { readonly block: TextBlock }

/** What was found or done, in the user's own words. */
export function TextCard({ block, ...field }: Props) {
  const { title, tag, text, placeholder } = block
  return (
    <Card title={title} aside={tag && <PlainText style={styles.tag}>{tag}</PlainText>}>
      {placeholder ? (
        <LongTextField label={title} text={text} placeholder={placeholder} {...field} />
      ) : (
        <PlainText style={styles.text}>{text}</PlainText>
      )}
    </Card>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    tag: { ...textRoles.note, color: appTheme.vhTextSecondary },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    field: {
      ...textRoles.body,
      minHeight: 88,
      padding: 8,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
      textAlignVertical: 'top',
      color: appTheme.vhTextPrimary,
    },
  }),
)
