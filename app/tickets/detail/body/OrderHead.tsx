import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { typeText } from '@/app/tickets/data/orderTexts'
import { assetIcon } from '@/app/tickets/detail/widgets/assetIcon'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { IconTextList } from '@/app/ui/widgets/IconTextList'
import { PlainText } from '@/app/ui/widgets/PlainText'

type LineProps = { readonly icon: IconName; readonly text: string }

const Line = ({ icon, text }: LineProps): ReactNode =>
  text ? (
    <View style={styles.line}>
      <FontIcon type={icon} size={14} color={appTheme.vhTextSecondary} style={styles.icon} />
      <PlainText style={styles.text}>{text}</PlainText>
    </View>
  ) : null

type Props = {
  readonly order: ServerTicket
  /** When it is to be done, and by whom. */
  readonly period: string
  readonly people: string
}

/** What a work order is about, where, when and who. */
export const OrderHead = memo(function OrderHead({ order, period, people }: Props) {
  const assets = order.Assets ?? []
  return (
    <Card testID="order.head">
      <View style={styles.header}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {order.Title}
        </PlainText>
        <PlainText style={styles.tag}>{typeText(order.TicketType)}</PlainText>
      </View>
      <IconTextList
        assets={assets.map(({ HierarchyName }) => HierarchyName ?? '')}
        assetIcons={assets.map(assetIcon)}
        separator="、"
        emptyText="请选择"
      />
      <Line icon="icon_date" text={period} />
      <Line icon="arrow_location" text={order.BuildingNames?.filter(Boolean).join('、') ?? ''} />
      <Line icon="icon_person" text={people} />
    </Card>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 8 },
    title: { ...textRoles.heading, flex: 1, marginRight: 12, color: appTheme.vhTextTitle },
    tag: {
      ...textRoles.note,
      marginTop: 1,
      paddingHorizontal: 6,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhInfoNormal,
      color: appTheme.vhInfoNormal,
    },
    line: { flexDirection: 'row', marginTop: 4 },
    icon: { width: 18, flexShrink: 0, lineHeight: textRoles.body.lineHeight },
    text: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextPrimary },
  }),
)
