import { ActivityIndicator, StyleSheet, TouchableOpacity } from 'react-native'
import type { GestureResponderEvent, StyleProp, TextStyle, ViewStyle } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from './PlainText'

type Props = {
  readonly text: string | number
  readonly onClick: (event: GestureResponderEvent) => void
  /** A screen has one primary button at most; a quiet one is a text alone. */
  readonly kind?: 'primary' | 'secondary' | 'danger' | 'quiet'
  /** What it has started still runs: it turns a wheel and takes no press. */
  readonly isBusy?: boolean
  readonly disabled?: boolean
  /** Margins and a share of the width; a size or colour only where a screen has its own. */
  readonly style?: StyleProp<ViewStyle>
  readonly textStyle?: StyleProp<TextStyle>
  readonly disabledStyle?: StyleProp<ViewStyle>
  readonly disabledTextStyle?: StyleProp<TextStyle>
  readonly testID?: string
}

const FINGER = 44

/** How far the touch area reaches beyond a drawing that is smaller than a finger. */
function slopAround(style: StyleProp<ViewStyle>) {
  const { width, height } = StyleSheet.flatten(style) ?? {}
  const missing = (size: unknown) =>
    typeof size === 'number' ? Math.max(0, FINGER - size) / 2 : undefined
  const [x, y] = [missing(width), missing(height)]
  return { top: y, bottom: y, left: x, right: x }
}

/** A text button. */
export function Button({ text, onClick, kind = 'primary', testID, ...props }: Props) {
  const { isBusy = false, disabled = false, style, disabledStyle } = props
  const { textStyle, disabledTextStyle = textStyle } = props
  const isFilled = kind === 'primary' || kind === 'danger'
  const label: StyleProp<TextStyle> = [
    styles.text,
    styles[`${kind}Text`],
    disabled && !isFilled && styles.disabledText,
    disabled ? disabledTextStyle : textStyle,
  ]
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      aria-busy={isBusy}
      disabled={disabled || isBusy}
      hitSlop={slopAround(style)}
      onPress={onClick}
      style={[
        styles.box,
        styles[kind],
        disabled && isFilled && styles.disabled,
        style,
        disabled && disabledStyle,
      ]}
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
