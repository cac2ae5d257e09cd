/*
 * Lays out the content of an alert, without a window or any state of its own. The texts stand in a
 * scroll view and the buttons below it, so a long message scrolls while the buttons stay in reach.
 * A press goes back to the owner as the button's position, and closing is the owner's task.
 */
import { ScrollView, StyleSheet, Text, View, type TextStyle } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { DialogButtons, type ButtonLook } from './DialogButtons'

type Props = {
  readonly title?: string
  readonly message?: string
  readonly buttons: readonly { readonly text: string; readonly textColor?: string }[]
  readonly onClick?: (index: number) => void
  /** Until then, it takes no tap. */
  readonly isSettled?: boolean
  /**
   * One object serves both parts: the texts use `title` and `message`, and the whole is handed on
   * to `DialogButtons`, which reads `button` and `buttonText`.
   */
  readonly look: ButtonLook & {
    readonly title: TextStyle
    readonly message: TextStyle
  }
}

/** A title, a message and a row of buttons. It grows with its texts, up to the screen's height. */
export function AlertBox({ title, message, buttons, onClick, isSettled = true, look }: Props) {
  return (
    <View style={[styles.box, !isSettled && styles.untouched]}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.texts}>
        {title ? (
          <Text accessibilityRole="header" style={[styles.text, look.title]}>
            {title}
          </Text>
        ) : null}
        {message ? <Text style={[styles.text, look.message]}>{message}</Text> : null}
      </ScrollView>
      <DialogButtons
        buttons={buttons.map(({ text, textColor }, index) => ({
          text,
          textColor,
          // Counts from 0 in the order given: the second of two buttons answers 1.
          onPress: () => onClick?.(index),
        }))}
        look={look}
      />
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      width: 270,
      minHeight: 138,
      maxHeight: '100%',
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: appTheme.vhBgElevated,
    },
    untouched: { pointerEvents: 'none' },
    texts: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
    text: { textAlign: 'center' },
  }),
)
