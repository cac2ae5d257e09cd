import { StyleSheet, View } from 'react-native'
import { TICKET_STATUS, type ServerTicket } from '@/app/tickets/data/ticketRecords'
import { Avatar } from '@/app/tickets/detail/widgets/ticketBadges'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { rejectionTime } from './orderTexts'

/** Why the work was sent back, and by whom. */
export function RejectionCard({ order }: { readonly order: ServerTicket }) {
  const { Status, RejectReason, RejectUser: user, RejectTime } = order
  if (Status !== TICKET_STATUS.rejected) return null
  return (
    <Card title="驳回原因" testID="order.rejection">
      <PlainText style={styles.text}>{RejectReason}</PlainText>
      {user && (
        <View style={styles.user}>
          <Avatar radius={16} imgKey={user.Photo} name={user.RealName} />
          <PlainText numberOfLines={1} style={[styles.text, styles.name]}>
            {user.RealName}
          </PlainText>
          <PlainText style={styles.note}>{rejectionTime(RejectTime)}</PlainText>
        </View>
      )}
    </Card>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    user: {
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: 8,
      marginTop: 12,
      paddingTop: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    name: { flex: 1 },
    note: { ...textRoles.note, color: appTheme.vhTextSecondary },
  }),
)
