/*
 * Draws the consent checkbox and, beside it, a sentence with links to both texts. The tick belongs
 * to the caller: isTicked comes in, and a press only asks for a change through onToggle. The box
 * is a Pressable inside another one with the same handler; the innermost takes the touch, so one
 * tap toggles once, and a tap on a link opens its page without toggling.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TermsLink } from './TermsLink'

type Props = { readonly isTicked: boolean; readonly onToggle: () => void }

/** The box that the user ticks to agree, and what it is that they agree to. */
export function ConsentLine({ isTicked, onToggle }: Props) {
  // The links get no onOpen here, since nothing has to close before their page opens.
  return (
    // The words tick the box, too. A screen reader offers the box alone.
    <Pressable accessible={false} tabIndex={-1} onPress={onToggle} style={styles.line}>
      <Pressable
        testID="login.consent"
        accessibilityRole="checkbox"
        aria-checked={isTicked}
        accessibilityLabel={localStr('app_agree_terms')}
        hitSlop={14}
        onPress={onToggle}
      >
        {isTicked ? (
          <View style={styles.ticked}>
            <FontIcon type="icon_check" size={14} color={appTheme.vhBgContainer} />
          </View>
        ) : (
          <Image source={require('@/app/images/login/repassword/nopassword.png')} />
        )}
      </Pressable>
      <View style={styles.texts}>
        <PlainText style={styles.text}>{localStr('lang_login_agree')}</PlainText>
        <TermsLink page="app" textStyle={SIZE} />
        <PlainText style={styles.text}>{localStr('lang_login_and')}</PlainText>
        <TermsLink page="privacy" textStyle={SIZE} />
      </View>
    </Pressable>
  )
}

/**
 * Words and links share one size so that they sit level where the row wraps.
 */
const SIZE = { fontSize: 12, lineHeight: 16 }

/**
 * The ticked box is a view of 16 by 16 around an icon of 14; the unticked one is a picture in its
 * own size.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    line: { flexDirection: 'row', paddingVertical: 14 },
    ticked: {
      width: 16,
      height: 16,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 2,
      backgroundColor: appTheme.vhBrandNomarl,
    },
    texts: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      columnGap: 4,
      rowGap: 8,
      marginLeft: 6,
    },
    text: { ...SIZE, color: appTheme.vhTextPrimary },
  }),
)
