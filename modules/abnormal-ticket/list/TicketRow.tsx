/*
 * Draws one ticket as a card for the lists: the suggested time on top, then a footer with the
 * place and the type. The ticket comes in as `rowData`, and a press hands that same ticket back
 * through `onRowClick`. The component is memoised, so it draws again on a parent's render only if
 * a prop changed by identity; a callback made anew on each render undoes that.
 */
import { shownTime } from '@/app/ui/format/shownTime'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { typeLabel } from '@/modules/abnormal-ticket/texts/labels'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { TicketCard } from '@/modules/ticket-kit/list/TicketCard'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly rowData: AbnormalTicket
  /** The names on the way to its place, if the ticket does not bring them. */
  readonly location?: string
  readonly onRowClick: (ticket: AbnormalTicket) => void
}

/** A ticket as lists show it. */
export const TicketRow = memo(function TicketRow(props: Props) {
  // The default applies only when `location` is undefined. An empty string is kept, does not fall
  // back to `locationInfo`, and ends up as "-" in the footer.
  const { rowData: ticket, location = ticket.locationInfo, onRowClick } = props
  const { vhErrorNormal, vhTextPrimary } = appTheme
  return (
    <TicketCard ticket={ticket} onPress={() => onRowClick(ticket)}>
      <PlainText style={[styles.note, styles.time]}>
        {localStr('lang_ticket_item_suggest_time')}
        <PlainText style={{ color: ticket.isExpired ? vhErrorNormal : vhTextPrimary }}>
          {shownTime(ticket.startTime, 'minute')}
        </PlainText>
      </PlainText>
      <View style={styles.footer}>
        <FontIcon type="icon_asset_location" size={12} color={vhTextPrimary} />
        <PlainText style={styles.location} numberOfLines={1}>
          {location || '-'}
        </PlainText>
        <FontIcon type="icon_ticket_tag" size={12} color={vhTextPrimary} />
        <PlainText style={[styles.note, styles.type]}>{typeLabel(ticket.ticketType)}</PlainText>
      </View>
    </TicketCard>
  )
})

/**
 * The theme's colours are read inside the function, so they are those of the moment it runs, not
 * of the module's import.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    note: { fontSize: 12, lineHeight: 18, color: appTheme.vhTextPrimary },
    time: { marginTop: 8 },
    footer: {
      flexDirection: 'row',
      alignItems: 'center',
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
