/*
 * Fills an empty list with a picture, a text and up to two buttons. The callbacks decide what
 * appears: each button exists only if its callback is passed, and onRetry also turns the text from
 * "no result" into "could not load".
 */
import { Image, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme, isDarkMode } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  /** The last request failed. */
  readonly onRetry?: () => void
  /**
   * Passed only where logging out is a sensible way on, for instance not while a search text is
   * entered.
   */
  readonly onLogout?: () => void
}

/** Stands where no tenant or customer was found. */
export function NoCustomers({ onRetry, onLogout }: Props) {
  // Both paths are written out because the bundler resolves require only for literal paths.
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
        <Button
          testID="customers.retry"
          kind="quiet"
          text={localStr('app_retry')}
          onClick={onRetry}
        />
      )}
      {onLogout && (
        <Button
          testID="customers.logout"
          kind="quiet"
          text={localStr('lang_profile_logout')}
          onClick={onLogout}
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
  }),
)
