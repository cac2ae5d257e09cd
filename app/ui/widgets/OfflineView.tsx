import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from './PlainText'

/** Stands in place of a page while the phone has no network. Its owner decides what a retry does. */
export const OfflineView = ({ onRetry }: { readonly onRetry: () => void }) => (
  <View style={styles.page}>
    <PlainText accessibilityRole="button" style={styles.text} onPress={onRetry}>
      {localStr('lang_offline_view_tip')}
    </PlainText>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: appTheme.vhBgLayout,
    },
    text: { ...textRoles.row, padding: 16, textAlign: 'center', color: appTheme.vhTextTitle },
  }),
)
