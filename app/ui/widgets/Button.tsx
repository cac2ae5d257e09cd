import { StyleSheet, TouchableOpacity } from 'react-native'
import type { GestureResponderEvent, StyleProp, TextStyle, ViewStyle } from 'react-native'
import { PlainText } from './PlainText'

type Props = {
  readonly text: string | number
  readonly onClick: (event: GestureResponderEvent) => void
  /** Size, background and margins: the button has none of its own. */
  readonly style?: StyleProp<ViewStyle>
  readonly textStyle?: StyleProp<TextStyle>
  readonly disabled?: boolean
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
export function Button(props: Props) {
  const { text, onClick, style, textStyle = styles.text, disabled = false, testID } = props
  const { disabledStyle, disabledTextStyle = textStyle } = props
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={slopAround(style)}
      onPress={onClick}
      style={[styles.box, style, disabled && disabledStyle]}
    >
      <PlainText style={[styles.label, disabled ? disabledTextStyle : textStyle]}>{text}</PlainText>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  label: { textAlign: 'center' },
  text: { fontSize: 17, color: 'white' },
})
