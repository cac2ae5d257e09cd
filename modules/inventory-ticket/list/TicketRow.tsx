import { shownTime } from '@/app/ui/format/shownTime'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { countChecked } from '@/modules/inventory-ticket/records/assets'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { CHECK_LABELS } from '@/modules/inventory-ticket/texts/labels'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { TicketCard } from '@/modules/ticket-kit/list/TicketCard'
import { CheckCount } from './CheckCount'

type Props = {
  readonly rowData: InventoryTicket
  readonly onRowClick: (ticket: InventoryTicket) => void
  /** Gets the state whose devices the user wants to see, one of `CHECK`. */
  readonly onInventoryItemClick: (ticket: InventoryTicket, state: number) => void
}

/** A stocktaking as lists show it, with how far it is. */
export const TicketRow = memo(function TicketRow(props: Props) {
  const { rowData: ticket, onRowClick, onInventoryItemClick } = props
  const [from, to] = [ticket.startTime, ticket.endTime].map(time => shownTime(time, 'day'))
  const counts = (
    <View style={styles.counts}>
      {CHECK_LABELS.map(([state, text]) => (
        <CheckCount
          key={state}
          state={state}
          title={localStr(text)}
          count={countChecked(ticket.assets, state)}
          onPress={() => onInventoryItemClick(ticket, state)}
        />
      ))}
    </View>
  )
  return (
    <TicketCard ticket={ticket} onPress={() => onRowClick(ticket)} footer={counts}>
      <PlainText style={styles.note}>
        {`${localStr('lang_ticket_execute_time')}: `}
        <PlainText style={ticket.isExpired && styles.late}>
          {`${from} ${localStr('lang_ticket_to')} ${to}`}
        </PlainText>
      </PlainText>
      <PlainText style={styles.note} numberOfLines={1}>
        {`${localStr('lang_ticket_location')}: ${ticket.locationInfo || '-'}`}
      </PlainText>
    </TicketCard>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    note: { ...textRoles.note, marginTop: 4, color: appTheme.vhTextPrimary },
    late: { color: appTheme.vhErrorNormal },
    counts: { flexDirection: 'row', columnGap: 6, marginTop: -4, padding: 16, paddingTop: 0 },
  }),
)
