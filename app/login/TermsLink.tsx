/*
 * Turns a page key into a link: the key selects the title, the address and the testID, and a press
 * opens the page through the navigation of the surrounding scene.
 */
import { Keyboard, Pressable, StyleSheet, type TextStyle } from 'react-native'
import { openWebPage } from '@/app/login/webPages/openWebPage'
import { localStr } from '@/app/core/texts/localization'
import { getPrivacyUrl } from '@/app/ui/format/privacyUrl'
import { useScene } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

/**
 * The type of page is derived from these keys, so a key added here is accepted as a page at once,
 * and getPrivacyUrl must be able to handle it.
 */
const TITLES = { app: '使用协议', privacy: 'lang_privacy_statement' } as const

type Props = {
  readonly page: keyof typeof TITLES
  readonly textStyle: TextStyle
  readonly onOpen?: () => void
}

/** Opens the terms of use or the privacy statement. */
export function TermsLink({ page, textStyle, onOpen }: Props) {
  const { navigation } = useScene()
  const title = localStr(TITLES[page])
  const open = () => {
    Keyboard.dismiss()
    // The caller hears of it before the page opens, so a dialog can start to close first.
    onOpen?.()
    openWebPage(navigation, title, getPrivacyUrl(page), 'webpage')
  }
  return (
    <Pressable
      testID={`login.terms.${page}`}
      accessibilityRole="link"
      hitSlop={SLOP}
      onPress={open}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <PlainText style={[textStyle, { color: appTheme.vhBrandNomarl }]}>{title}</PlainText>
    </Pressable>
  )
}

/** The line above it may hold words that do something else. */
const SLOP = { top: 8, bottom: 14 }

const styles = StyleSheet.create({ pressed: { opacity: 0.5 } })
