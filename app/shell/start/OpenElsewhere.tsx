import { StyleSheet } from 'react-native'
import { localStr } from '@/app/shell/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import { goOnHere } from '@/platform/onlyTab'

/** The browser gives the app's storage to one tab at a time. */
export function OpenElsewhere() {
  return (
    <NoticePage text={localStr('app_open_elsewhere')} testID="start.elsewhere">
      <Button
        text={localStr('app_go_on_here')}
        onClick={goOnHere}
        style={styles.button}
        textStyle={styles.buttonText}
      />
    </NoticePage>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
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
