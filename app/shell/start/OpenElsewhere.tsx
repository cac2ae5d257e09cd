import { StyleSheet, Text, View } from 'react-native'
import { localStr } from '@/app/shell/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'
import { goOnHere } from '@/platform/onlyTab'

/** The browser gives the app's storage to one tab at a time. */
export function OpenElsewhere() {
  return (
    <View style={styles.page} testID="start.elsewhere">
      <Text style={styles.text}>{localStr('app_open_elsewhere')}</Text>
      <Button
        text={localStr('app_go_on_here')}
        onClick={goOnHere}
        style={styles.button}
        textStyle={styles.buttonText}
      />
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
    text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: appTheme.vhTextPrimary },
    button: {
      minHeight: 48,
      minWidth: 180,
      marginTop: 24,
      borderRadius: 8,
      backgroundColor: appTheme.vhBrandNomarl,
    },
    buttonText: { fontSize: 16, color: appTheme.vhTextInverse },
  }),
)
