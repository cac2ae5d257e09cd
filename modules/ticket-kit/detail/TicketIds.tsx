import { shownTime } from '@/app/ui/format/shownTime'
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { TicketRecord } from '@/modules/ticket-kit/records/records'
import { joined } from '@/modules/ticket-kit/texts/joined'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'

const creationOf = ({ createUserName, createTime }: TicketRecord): string =>
  `${createUserName ?? ''} ${joined(localStr('lang_ticket_detail_create_time'), shownTime(createTime, 'second'))}`

/** By which number one speaks of the ticket, and whose it was first. */
export const TicketIds = ({ ticket }: { readonly ticket: TicketRecord }) => (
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
