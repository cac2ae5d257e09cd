import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { creationOf } from './ticketLines'

/** By which number one speaks of the ticket, and whose it was first. */
export const TicketIds = ({ ticket }: { readonly ticket: AbnormalTicket }) => (
  <View style={styles.lines}>
    <PlainText selectable style={styles.text}>
      {`${localStr('lang_ticket_detail_ticketId')}:${ticket.ticketCode ?? ''}`}
    </PlainText>
    <PlainText style={styles.text}>{creationOf(ticket)}</PlainText>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    lines: { alignItems: 'center', marginTop: 16 },
    text: { ...textRoles.note, color: appTheme.vhTextDisabled },
  }),
)
