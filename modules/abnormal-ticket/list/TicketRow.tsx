import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'
import { typeLabel } from '@/modules/abnormal-ticket/texts/labels'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { timeText } from '@/modules/ticket-kit/texts/timeText'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { StateBadge } from './StateBadge'

type Props = {
  readonly rowData: AbnormalTicket
  readonly onRowClick: (ticket: AbnormalTicket) => void
}

/** A ticket as lists show it. */
export const TicketRow = memo(function TicketRow({ rowData: ticket, onRowClick }: Props) {
  const { vhErrorNormal, vhTextPrimary } = appTheme
  return (
    <Pressable
      testID={`tickets.row.${ticket.id}`}
      accessibilityRole="button"
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      onPress={() => onRowClick(ticket)}
    >
      <View style={styles.line}>
        <PlainText style={styles.title} numberOfLines={1}>
          {ticket.title}
        </PlainText>
        <StateBadge state={ticket.ticketState} />
      </View>
      <PlainText style={[styles.note, styles.time]}>
        {localStr('lang_ticket_item_suggest_time')}
        <PlainText style={{ color: ticket.isExpired ? vhErrorNormal : vhTextPrimary }}>
          {timeText(ticket.startTime, 'YYYY-MM-DD HH:mm')}
        </PlainText>
      </PlainText>
      <View style={[styles.line, styles.footer]}>
        <FontIcon type="icon_asset_location" size={12} color={vhTextPrimary} />
        <PlainText style={styles.location} numberOfLines={1}>
          {ticket.locationInfo || '-'}
        </PlainText>
        <FontIcon type="icon_ticket_tag" size={12} color={vhTextPrimary} />
        <PlainText style={[styles.note, styles.type]}>{typeLabel(ticket.ticketType)}</PlainText>
      </View>
    </Pressable>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginTop: 8,
      padding: 16,
      paddingTop: 12,
      borderRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.7 },
    line: { flexDirection: 'row', alignItems: 'center' },
    title: {
      flex: 1,
      marginRight: 12,
      fontSize: 16,
      lineHeight: 24,
      fontWeight: 'bold',
      color: appTheme.vhTextTitle,
    },
    note: { fontSize: 12, lineHeight: 18, color: appTheme.vhTextPrimary },
    time: { marginTop: 8 },
    footer: {
      marginTop: 12,
      paddingTop: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderBase,
    },
    location: {
      flex: 1,
      marginHorizontal: 8,
      fontSize: 13,
      lineHeight: 18,
      color: appTheme.vhTextPrimary,
    },
    type: { marginLeft: 6 },
  }),
)
