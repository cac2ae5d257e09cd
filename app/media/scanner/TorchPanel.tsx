/*
 * Draws the torch bar as a single switch with a picture and a text. It keeps no state: the owner
 * passes in whether the torch is on and changes that when a tap is reported. The visible text
 * names the action, while screen readers get the plain name and a checked state.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { getLanguage, localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme, isDarkMode } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

/**
 * The bundler resolves each require from a literal path, so the pictures are listed here and not
 * put together from the scheme and the state.
 */
const PICTURES = {
  light: {
    on: require('@/app/images/scan_light/light_on_light.png'),
    off: require('@/app/images/scan_light/light_off_light.png'),
  },
  dark: {
    on: require('@/app/images/scan_light/light_on_dark.png'),
    off: require('@/app/images/scan_light/light_off_dark.png'),
  },
}

/** Says what a tap does, not what is. */
function torchText(isOn: boolean): string {
  const torch = localStr('lang_scan_page_light')
  const change = localStr(isOn ? 'lang_scan_page_light_off' : 'lang_scan_page_light_on')
  // English puts the name before the action; other languages put the action first, with no space
  // between the two.
  return getLanguage() === 'en' ? `${torch} ${change}` : `${change}${torch} `
}

type Props = { readonly isOn: boolean; readonly onSwitch: () => void }

/** The bar with the torch, under the camera. */
export function TorchPanel({ isOn, onSwitch }: Props) {
  return (
    <View style={styles.panel}>
      <Pressable
        testID="scanner.torch"
        accessibilityRole="switch"
        accessibilityLabel={localStr('lang_scan_page_light')}
        accessibilityState={{ checked: isOn }}
        onPress={onSwitch}
        style={styles.torch}
      >
        <Image source={PICTURES[isDarkMode() ? 'dark' : 'light'][isOn ? 'on' : 'off']} />
        <PlainText style={styles.text}>{torchText(isOn)}</PlainText>
      </Pressable>
    </View>
  )
}

/**
 * The panel can grow beyond 160 with larger text, at the cost of the camera above it.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    panel: {
      minHeight: 160,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: appTheme.vhBgContainer,
    },
    torch: { alignItems: 'center', gap: 12 },
    text: { fontSize: 16, color: appTheme.vhTextPrimary },
  }),
)
