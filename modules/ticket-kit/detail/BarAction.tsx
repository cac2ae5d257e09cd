import { Pressable, StyleSheet } from 'react-native'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly icon: IconName
  readonly text: string
  readonly isDisabled?: boolean
  readonly onPress: () => void
  readonly testID: string
}

/** What can be done again and again, beside the button that ends the work. */
export const BarAction = ({ icon, text, isDisabled, onPress, testID }: Props) => (
  <Pressable
    testID={testID}
    role="button"
    disabled={isDisabled}
    style={({ pressed }) => [styles.action, (pressed || isDisabled) && styles.faint]}
    onPress={onPress}
  >
    <FontIcon type={icon} size={20} color={appTheme.vhTextPrimary} />
    <PlainText style={styles.text} maxFontSizeMultiplier={1.3}>
      {text}
    </PlainText>
  </Pressable>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    // As wide as its text; the button that ends the work takes the rest.
    action: {
      flexShrink: 1,
      minWidth: 72,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
    },
    faint: { opacity: 0.5 },
    text: { ...textRoles.note, textAlign: 'center', color: appTheme.vhTextPrimary },
  }),
)
