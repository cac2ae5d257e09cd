import { useState, type ReactNode, type Ref } from 'react'
import { StyleSheet, type TextInput, type TextInputProps } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { FormRow, type RowProps } from './FormRow'

type Props = RowProps &
  Omit<TextInputProps, 'style'> & {
    readonly ref?: Ref<TextInput>
    /** Behind the text, for instance its unit. */
    readonly children?: ReactNode
  }

/** A row to type in. With `multiline` it is as high as a few lines, and counts to `maxLength`. */
export function TextField({ label, isRequired, error, testID, children, ...input }: Props) {
  const [isFocused, setFocused] = useState(false)
  const { multiline, maxLength, value = '', editable = true } = input
  const note = multiline && maxLength ? `${value.length}/${maxLength}` : undefined
  return (
    <FormRow {...{ label, isRequired, error, isFocused, note }}>
      <PlainTextInput
        accessibilityLabel={label ?? input.placeholder}
        placeholderTextColor={appTheme.vhTextDisabled}
        {...input}
        testID={testID}
        onFocus={event => {
          setFocused(true)
          input.onFocus?.(event)
        }}
        onBlur={event => {
          setFocused(false)
          input.onBlur?.(event)
        }}
        style={[
          styles.input,
          label && !multiline ? styles.right : undefined,
          multiline && styles.lines,
          !editable && styles.fixed,
        ]}
      />
      {children}
    </FormRow>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    input: {
      ...textRoles.row,
      flex: 1,
      minWidth: 0,
      padding: 0,
      color: appTheme.vhTextTitle,
    },
    right: { textAlign: 'right' },
    lines: { minHeight: 96, textAlignVertical: 'top' },
    fixed: { color: appTheme.vhTextPrimary },
  }),
)
