import { Pressable, StyleSheet } from 'react-native'
import { TICKET_STATUS, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { rejectionTime } from '@/app/tickets/data/orderTexts'
import { Avatar } from '@/app/tickets/detail/widgets/ticketBadges'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Person = { readonly RealName?: string | null; readonly Photo?: string | null }

type Props = {
  readonly reason?: string | null
  readonly user?: Person | null
  readonly time?: string | null
  readonly onPressUser?: () => void
}

/** Why the work was sent back, and by whom. */
export function Rejection({ reason, user, time, onPressUser }: Props) {
  return (
    <Card title="驳回原因" testID="order.rejection">
      <PlainText style={styles.text}>{reason}</PlainText>
      {user && (
        <Pressable
          testID="order.rejection.user"
          role={onPressUser && 'button'}
          disabled={!onPressUser}
          style={styles.user}
          onPress={onPressUser}
        >
          <Avatar radius={16} imgKey={user.Photo} name={user.RealName ?? ''} />
          <PlainText numberOfLines={1} style={[styles.text, styles.name]}>
            {user.RealName}
          </PlainText>
          <PlainText style={styles.note}>{rejectionTime(time ?? undefined)}</PlainText>
        </Pressable>
      )}
    </Card>
  )
}

export function RejectionCard({ order }: { readonly order: ServerTicket }) {
  const { Status, RejectReason, RejectUser, RejectTime } = order
  if (Status !== TICKET_STATUS.rejected) return null
  return <Rejection reason={RejectReason} user={RejectUser} time={RejectTime} />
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
