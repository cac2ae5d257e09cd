import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'

export const AbnormalMark = () => (
  <View style={styles.mark}>
    <PlainText style={styles.text}>{localStr('lang_job_row_exception')}</PlainText>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    mark: {
      paddingHorizontal: 6,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhErrorBorder,
      backgroundColor: appTheme.vhErrorBg,
    },
    text: { ...textRoles.note, color: appTheme.vhErrorColor },
  }),
)
