import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/shell/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** A feature that does not stand yet says so in one plain line. */
export function NotBuiltYet() {
  return (
    <View style={styles.page}>
      <PlainText style={styles.text}>{localStr('app_tab_not_built')}</PlainText>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: 32,
      backgroundColor: appTheme.vhBgLayout,
    },
    text: { fontSize: 15, textAlign: 'center', color: appTheme.vhTextSecondary },
  }),
)
