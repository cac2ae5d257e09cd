import { Image, Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme, isDarkMode } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

type LinkProps = { readonly testID: string; readonly text: string; readonly onPress: () => void }

export const ListLink = ({ testID, text, onPress }: LinkProps) => (
  <Pressable
    testID={testID}
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <PlainText style={styles.linkText}>{text}</PlainText>
  </Pressable>
)

type Props = {
  /** The last request failed. */
  readonly onRetry?: () => void
  readonly onLogout?: () => void
}

/** Stands where no tenant or customer was found. */
export function NoCustomers({ onRetry, onLogout }: Props) {
  const picture = isDarkMode()
    ? require('@/app/images/empty_box/empty_box_dark.png')
    : require('@/app/images/empty_box/empty_box.png')
  return (
    <View style={styles.empty}>
      <Image source={picture} style={styles.picture} resizeMode="contain" accessible={false} />
      <PlainText style={styles.text}>
        {localStr(onRetry ? 'app_load_failed' : 'lang_single_select_search_no_result')}
      </PlainText>
      {onRetry && (
        <ListLink testID="customers.retry" text={localStr('app_retry')} onPress={onRetry} />
      )}
      {onLogout && (
        <ListLink
          testID="customers.logout"
          text={localStr('lang_profile_logout')}
          onPress={onLogout}
        />
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    empty: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
    picture: { width: 55, height: 35 },
    text: { marginTop: 8, fontSize: 14, color: appTheme.vhTextSecondary },
    link: { minHeight: 44, minWidth: 88, alignItems: 'center', justifyContent: 'center' },
    linkText: { fontSize: 15, color: appTheme.vhBrandNomarl },
    pressed: { opacity: 0.5 },
  }),
)
