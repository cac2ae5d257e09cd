import { shownTime } from '@/app/ui/format/shownTime'
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { OperateLog } from '@/modules/ticket-kit/records/records'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'

/** Why the ticket came back, and from whom. */
export const RejectionNotice = ({ rejection }: { readonly rejection: OperateLog }) => (
  <View style={styles.block} testID="ticket.rejection">
    <PlainText accessibilityRole="header" style={styles.title}>
      {localStr('lang_ticket_detail_reject_reason')}
    </PlainText>
    <PlainText style={styles.text}>{rejection.content}</PlainText>
    <PlainText style={styles.note}>
      {`${rejection.userName ?? ''}  ${shownTime(rejection.createTime, 'second')}`}
    </PlainText>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    block: { paddingVertical: 12, paddingHorizontal: 26, backgroundColor: appTheme.vhWarningBg },
    title: {
      ...textRoles.heading,
      marginBottom: 8,
      paddingBottom: 8,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhWarningBorder,
      color: appTheme.vhTextTitle,
    },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    note: { ...textRoles.note, marginTop: 4, color: appTheme.vhTextSecondary },
  }),
)
