/*
 * A multiline input whose text is held by the caller: value comes in, each change goes out through
 * onChange.
 */
import { StyleSheet } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'

type Props = {
  /** What the text is, for screen readers. */
  readonly label?: string
  /**
   * Null and undefined are shown as an empty text, which keeps the input controlled.
   */
  readonly value: string | null | undefined
  readonly maxLength: number
  readonly onChange: (text: string) => void
}

/** Room for a few lines of text. */
export const TextBox = ({ label, value, maxLength, onChange }: Props) => (
  <PlainTextInput
    accessibilityLabel={label}
    value={value ?? ''}
    placeholder="请输入"
    placeholderTextColor={appTheme.vhTextDisabled}
    multiline
    maxLength={maxLength}
    onChangeText={onChange}
    style={styles.box}
  />
)

/**
 * The box starts at 50 and can grow; without 'top', Android would centre the text vertically.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      minHeight: 50,
      marginTop: 8,
      padding: 8,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
      fontSize: 14,
      textAlignVertical: 'top',
      color: appTheme.vhTextTitle,
    },
  }),
)
