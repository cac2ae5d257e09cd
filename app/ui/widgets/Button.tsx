import { ActivityIndicator, StyleSheet, TouchableOpacity } from 'react-native'
import type { GestureResponderEvent, StyleProp, TextStyle, ViewStyle } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from './PlainText'

export type ButtonKind = 'primary' | 'secondary' | 'danger' | 'quiet'

type Props = {
  readonly text: string | number
  readonly onClick: (event: GestureResponderEvent) => void
  /** A screen has one primary button at most; a quiet one is a text alone. */
  readonly kind?: ButtonKind
  /** What it has started still runs: it turns a wheel and takes no press. */
  readonly isBusy?: boolean
  readonly disabled?: boolean
  /** Margins and a share of the width; a size or colour only where a screen has its own. */
  readonly style?: StyleProp<ViewStyle>
  readonly textStyle?: StyleProp<TextStyle>
  readonly testID?: string
}

/** A text button. */
export function Button({ text, onClick, kind = 'primary', testID, ...props }: Props) {
  const { isBusy = false, disabled = false, style, textStyle } = props
  const isFilled = kind === 'primary' || kind === 'danger'
  const label: StyleProp<TextStyle> = [
    styles.text,
    styles[`${kind}Text`],
    textStyle,
    disabled && !isFilled && styles.disabledText,
  ]
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      hitSlop={{ top: 2, bottom: 2 }}
      onPress={onClick}
      style={[styles.box, styles[kind], disabled && isFilled && styles.disabled, style]}
    >
      {/* The label keeps its room, so that the button keeps its width. */}
      <PlainText style={[label, isBusy && styles.hidden]}>{text}</PlainText>
      {isBusy && (
        <ActivityIndicator
          size="small"
          color={StyleSheet.flatten(label).color}
          style={StyleSheet.absoluteFill}
        />
      )}
    </TouchableOpacity>
  )
}

const styles = amStyleProxy(() => {
  const { vhBrandNomarl: brand, vhErrorColor: red, vhTextInverse: white } = appTheme
  return StyleSheet.create({
    box: {
      alignItems: 'center',
      justifyContent: 'center',
      paddingVertical: 9,
      paddingHorizontal: 16,
      borderWidth: 1,
      borderRadius: 6,
      maxWidth: '100%',
    },
    primary: { borderColor: brand, backgroundColor: brand },
    secondary: { borderColor: appTheme.vhBorderBase, backgroundColor: appTheme.vhBgContainer },
    danger: { borderColor: red, backgroundColor: red },
    quiet: { borderColor: 'transparent' },
    disabled: { borderColor: 'transparent', backgroundColor: appTheme.vhDisabledColor },

    text: { fontSize: 17, lineHeight: 24, textAlign: 'center' },
    primaryText: { color: white },
    secondaryText: { color: appTheme.vhTextTitle },
    dangerText: { color: white },
    quietText: { color: brand },
    disabledText: { color: appTheme.vhTextDisabled },
    hidden: { opacity: 0 },
  })
})
