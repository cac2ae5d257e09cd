/*
 * Shows the help text and, below it, a link that calls onConfigureHost.
 */
import { Pressable, StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** A phone number stays on one line. */
const unbroken = (text: string) => text.replace(/(?<=\d)-(?=\d)/g, '\u2011')

/** Whom to ask, and the way to another server. */
export function LoginHelp({ onConfigureHost }: { readonly onConfigureHost: () => void }) {
  // A hyphen between two digits becomes U+2011, which allows no line break; other hyphens stay.
  // The pattern looks at the digits without consuming them, so in 1-2-3 both hyphens are replaced
  // even though they share the 2.
  return (
    <>
      <PlainText style={styles.help}>{unbroken(localStr('lang_login_help'))}</PlainText>
      <Pressable
        testID="login.host"
        accessibilityRole="link"
        onPress={onConfigureHost}
        style={({ pressed }) => [styles.host, pressed && styles.pressed]}
      >
        <PlainText style={styles.hostText}>{localStr('lang_login_server_config')}</PlainText>
      </Pressable>
    </>
  )
}

/**
 * The link text is small, so minHeight gives it a larger area to touch.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    help: { fontSize: 13, textAlign: 'center', color: appTheme.vhTextSecondary },
    host: { minHeight: 44, justifyContent: 'center' },
    hostText: {
      fontSize: 12,
      textAlign: 'center',
      textDecorationLine: 'underline',
      color: appTheme.vhBrandNomarl,
    },
    pressed: { opacity: 0.5 },
  }),
)
