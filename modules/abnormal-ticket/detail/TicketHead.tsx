import { StyleSheet, View } from 'react-native'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'
import { typeLabel } from '@/modules/abnormal-ticket/texts/labels'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { periodOf, placesOf } from './ticketLines'

type LineProps = { readonly icon: IconName; readonly text: string }

const Line = ({ icon, text }: LineProps) => (
  <View style={styles.line}>
    <FontIcon type={icon} size={14} color={appTheme.vhTextSecondary} style={styles.icon} />
    <PlainText style={styles.text}>{text}</PlainText>
  </View>
)

/** What the ticket is about, where, when and who. */
export function TicketHead({ ticket }: { readonly ticket: AbnormalTicket }) {
  const [places, period] = [placesOf(ticket), periodOf(ticket)]
  const assets = ticket.assets?.map(({ assetName }) => assetName).join(',') ?? ''
  const executors = ticket.executors?.map(({ userName }) => userName).join('、')
  const type = typeLabel(ticket.ticketType)
  return (
    <Card>
      <View style={styles.header}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {ticket.title}
        </PlainText>
        {type !== '' && <PlainText style={styles.type}>{type}</PlainText>}
      </View>
      <PlainText style={styles.text}>
        {`${localStr('lang_ticket_detail_assets')}:${assets}`}
      </PlainText>
      {places !== '' && <Line icon="arrow_location" text={places} />}
      {period !== '' && <Line icon="icon_date" text={period} />}
      {!!executors && <Line icon="icon_person" text={executors} />}
    </Card>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 8 },
    title: { ...textRoles.heading, flex: 1, marginRight: 12, color: appTheme.vhTextTitle },
    type: {
      ...textRoles.note,
      marginTop: 1,
      paddingHorizontal: 6,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
      color: appTheme.vhTextPrimary,
    },
    line: { flexDirection: 'row', marginTop: 4 },
    icon: { width: 20, lineHeight: textRoles.body.lineHeight },
    text: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextPrimary },
  }),
)
