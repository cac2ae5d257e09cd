/*
 * Draws the coloured bar at the top of the home page, with the customer's logo on the left and the
 * name of the current place beside it. Both are pressable, but the component holds no state: a tap
 * only calls the parent's handler. Without onTitle the place is a plain heading.
 */
import { useContext } from 'react'
import { Pressable, StatusBar, StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { CustomerLogo } from '@/app/ui/widgets/CustomerLogo'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly logo?: string
  /** The place that the page is about. */
  readonly title: string
  readonly onLogo: () => void
  /** Leads to the other places, for those who may see them. */
  readonly onTitle?: () => void
}

export function HomeHeader({ logo, title, onLogo, onTitle }: Props) {
  // The context is null outside a provider, and the inset then counts as 0. The hook of the same
  // library would throw there instead.
  const top = useContext(SafeAreaInsetsContext)?.top ?? 0
  // The padding is set here because it depends on the device: an inset of 47 gives 53. The bar's
  // colour thus reaches up behind the status bar, whose light text needs it.
  return (
    <View style={[styles.bar, { paddingTop: top + 6 }]}>
      <StatusBar barStyle="light-content" backgroundColor={appTheme.vhBrandNomarl} />
      <Pressable
        testID="home.customer"
        accessibilityRole="button"
        accessibilityLabel={localStr('lang_select_customer')}
        onPress={onLogo}
        style={styles.tile}
      >
        <CustomerLogo fileId={logo} style={styles.logo} />
      </Pressable>
      <Pressable
        testID="home.place"
        accessibilityRole={onTitle ? 'button' : 'header'}
        disabled={!onTitle}
        onPress={onTitle}
        style={styles.place}
      >
        <PlainText numberOfLines={1} maxFontSizeMultiplier={1.5} style={styles.title}>
          {title}
        </PlainText>
        {onTitle && <FontIcon type="icon_arrow_down" size={16} color={appTheme.vhTextInverse} />}
      </Pressable>
    </View>
  )
}

/**
 * A long title may shrink and is cut to one line, which leaves room for the arrow behind it.
 * Minimum height, not a fixed one, lets the place grow with larger fonts.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingBottom: 6,
      backgroundColor: appTheme.vhBrandNomarl,
    },
    tile: {
      alignItems: 'flex-end',
      paddingLeft: 12,
      paddingRight: 8,
      borderTopRightRadius: 22,
      borderBottomRightRadius: 22,
      // Logos are drawn for white paper.
      backgroundColor: 'white',
    },
    logo: { width: 44, height: 44, borderRadius: 22 },
    place: {
      flex: 1,
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 12,
    },
    title: { ...textRoles.title, flexShrink: 1, color: appTheme.vhTextInverse },
  }),
)
