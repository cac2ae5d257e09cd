import {
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
  type TextStyle,
  type ViewStyle,
} from 'react-native'

type AlertBoxStyles = {
  readonly box: ViewStyle
  readonly title: TextStyle
  readonly message: TextStyle
  readonly buttonRow: ViewStyle
  /** Of each button but the first: the rule to its left neighbour. */
  readonly nextButton: ViewStyle
  readonly buttonText: TextStyle
}

type Props = {
  readonly title?: string
  readonly message?: string
  readonly buttons: readonly { readonly text: string; readonly textColor?: string }[]
  readonly onClick?: (index: number) => void
  readonly styles: AlertBoxStyles
}

/** A title, a message and a row of buttons. It grows with its texts, up to the screen's height. */
export function AlertBox({ title, message, buttons, onClick, styles }: Props) {
  return (
    <View style={[layout.box, styles.box]}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={layout.texts}>
        {title ? (
          <Text accessibilityRole="header" style={[layout.text, styles.title]}>
            {title}
          </Text>
        ) : null}
        {message ? <Text style={[layout.text, styles.message]}>{message}</Text> : null}
      </ScrollView>
      <View style={[layout.buttonRow, styles.buttonRow]}>
        {buttons.map(({ text, textColor }, index) => (
          <Pressable
            key={index}
            testID={`dialogs.button.${index}`}
            accessibilityRole="button"
            style={({ pressed }) => [
              layout.button,
              index > 0 && styles.nextButton,
              pressed && layout.pressed,
            ]}
            onPress={() => onClick?.(index)}
          >
            <Text style={[layout.text, styles.buttonText, textColor ? { color: textColor } : null]}>
              {text}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

const layout = StyleSheet.create({
  box: { width: 270, minHeight: 138, maxHeight: '100%', borderRadius: 12, overflow: 'hidden' },
  texts: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  text: { textAlign: 'center' },
  buttonRow: { flexDirection: 'row', minHeight: 44 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 4 },
  pressed: { opacity: 0.5 },
})
