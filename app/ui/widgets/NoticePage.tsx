/*
 * Draws a page with a centred text and, when an action is given, a button under it that calls the
 * action's `onPress`.
 */
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { Button } from './Button'
import { PlainText } from './PlainText'

type Props = {
  readonly text: string
  /**
   * Names the page as a whole; the button takes its own from `action`.
   */
  readonly testID?: string
  /** The way on. */
  readonly action?: {
    readonly text: string
    readonly onPress: () => void
    readonly testID?: string
  }
}

/** A page that has one thing to say, and maybe a way on below it. */
export function NoticePage({ text, testID, action }: Props) {
  // Without an action nothing is kept free for a button: the text alone is centred, else text and
  // button together.
  return (
    <View style={styles.page} testID={testID}>
      <PlainText style={styles.text}>{text}</PlainText>
      {action && (
        <Button
          testID={action.testID}
          text={action.text}
          onClick={action.onPress}
          style={styles.button}
        />
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: 32,
      backgroundColor: appTheme.vhBgLayout,
    },
    text: { fontSize: 15, lineHeight: 23, textAlign: 'center', color: appTheme.vhTextSecondary },
    button: { minWidth: 180, marginTop: 24 },
  }),
)
