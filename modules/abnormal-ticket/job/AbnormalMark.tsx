import { StyleSheet } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'

export const AbnormalMark = () => (
  <PlainText style={styles.mark}>{localStr('lang_job_row_exception')}</PlainText>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    mark: {
      ...textRoles.note,
      overflow: 'hidden',
      paddingHorizontal: 6,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhErrorBorder,
      backgroundColor: appTheme.vhErrorBg,
      color: appTheme.vhErrorColor,
    },
  }),
)
