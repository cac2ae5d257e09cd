import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { jobBillKeys, type ItemKey } from '../jobBillKeys'
import type { Edits } from '../workEdits'

type Props = {
  readonly name: ItemKey
  readonly label: string
  readonly value: string
  readonly onEdit: (edits: Edits) => void
}

/** The bill holds the text without the blanks around it, which the user needs while writing on. */
export function WrittenText({ name, label, value, onEdit }: Props) {
  const [typed, setTyped] = useState(value)
  const isNumber = name === 'ZJ_JDD' || name === 'ZJ_GROUP'
  return (
    <PlainTextInput
      testID={`bills.work.${name}`}
      accessibilityLabel={label}
      hitSlop={4}
      placeholder="请输入"
      placeholderTextColor={appTheme.vhTextDisabled}
      autoCapitalize="none"
      keyboardType={isNumber ? 'decimal-pad' : 'default'}
      multiline={name === 'REMARK'}
      value={typed.trim() === value ? typed : value}
      onChangeText={text => {
        setTyped(text)
        onEdit({ [jobBillKeys[name]]: text.trim() })
      }}
      style={[styles.input, name === 'REMARK' && styles.remark]}
    />
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    input: {
      ...textRoles.body,
      minHeight: 36,
      paddingVertical: 4,
      paddingHorizontal: 6,
      borderWidth: 1,
      borderColor: appTheme.vhBorderBase,
      color: appTheme.vhTextTitle,
    },
    remark: { minHeight: 58, textAlignVertical: 'top' },
  }),
)
