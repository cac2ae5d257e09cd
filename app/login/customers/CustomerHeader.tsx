/*
 * Draws the bar with a logo tab, a title and, on request, a close button. The two ways out are
 * independent: the tab calls what the caller passes as back, while the close button pops the
 * navigation itself. The component keeps no state, so its look follows from its props and the
 * screen edges alone.
 */
import { Image, StatusBar, StyleSheet, TouchableOpacity, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import type { Navigation } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges, useReach } from '@/platform/edges'

type Props = {
  readonly navigation: Navigation
  /**
   * Left out, it counts as false, and there is no close button.
   */
  readonly showBack?: boolean
  /** Leads to the tenants; without it there is no choice among them. */
  readonly back?: () => void
}

/** The bar above a tenant's customers. */
export function CustomerHeader({ navigation, showBack, back }: Props) {
  // The top inset becomes padding of the bar, so its colour reaches the screen's upper edge while
  // the content stays below.
  const { top } = useEdges()
  const reach = useReach()
  // Without back the tab keeps its place and picture, but it is disabled and hidden from screen
  // readers.
  return (
    <View style={[styles.bar, reach, { paddingTop: top }]}>
      <StatusBar barStyle="light-content" backgroundColor={appTheme.vhBrandNomarl} />
      <TouchableOpacity
        testID="customers.back"
        accessibilityRole="button"
        accessibilityLabel={localStr('lang_select_partners')}
        aria-hidden={!back}
        disabled={!back}
        onPress={back}
        style={styles.tab}
      >
        <Image
          source={require('@/app/images/about_logo/customer-default-logo.jpg')}
          style={styles.picture}
          resizeMode="contain"
        />
      </TouchableOpacity>
      <PlainText
        accessibilityRole="header"
        numberOfLines={2}
        maxFontSizeMultiplier={1.5}
        style={styles.title}
      >
        {localStr('lang_select_customer')}
      </PlainText>
      {showBack && (
        <TouchableOpacity
          testID="customers.close"
          accessibilityRole="button"
          onPress={() => navigation.pop()}
          style={styles.close}
        >
          <PlainText maxFontSizeMultiplier={2} style={styles.closeText}>
            {localStr('app_close')}
          </PlainText>
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * The tab is 44 high, so a radius of 22 makes its right end a half circle. The bar has no fixed
 * height: with the margins the tab asks for 44 + 2 * 6 = 56, and a title of two enlarged lines can
 * stretch it further.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: appTheme.vhBrandNomarl,
    },
    tab: {
      width: 64,
      height: 44,
      marginVertical: 6,
      alignItems: 'center',
      justifyContent: 'center',
      borderTopRightRadius: 22,
      borderBottomRightRadius: 22,
      backgroundColor: 'white',
    },
    picture: { width: 36, height: 36, borderRadius: 4 },
    title: {
      flex: 1,
      marginHorizontal: 12,
      fontSize: 20,
      lineHeight: 24,
      fontWeight: 'bold',
      color: appTheme.vhTextInverse,
    },
    close: { minWidth: 44, minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
    closeText: { fontSize: 15, color: appTheme.vhTextInverse },
  }),
)
