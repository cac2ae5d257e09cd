import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react'
import { Pressable, StyleSheet, type TextInput, type TextInputProps } from 'react-native'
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

const LONGEST_HINT = 100

/** About how much room a short hint needs: a long label takes a second line rather than cut it. */
const roomFor = (hint = '') => Math.min((hint.length * textRoles.row.fontSize) / 2, LONGEST_HINT)

/** A row to type in, wherever it is tapped. With `multiline` it is as high as a few lines, and counts to `maxLength`. */
export function TextField({ label, isRequired, labelNote, error, testID, ...props }: Props) {
  const { children, ref, ...input } = props
  const [isFocused, setFocused] = useState(false)
  const { multiline, maxLength, value = '', editable = true } = input
  const note = multiline && maxLength ? `${value.length}/${maxLength}` : undefined
  const field = useRef<TextInput>(null)
  useImperativeHandle(ref, () => field.current!)
  return (
    <Pressable accessible={false} onPress={() => field.current?.focus()}>
      <FormRow {...{ label, isRequired, labelNote, error, isFocused, note }}>
        <PlainTextInput
          ref={field}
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
            label && !multiline
              ? [styles.right, { minWidth: roomFor(input.placeholder) }]
              : undefined,
            multiline && styles.lines,
            !editable && styles.fixed,
          ]}
        />
        {children}
      </FormRow>
    </Pressable>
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
