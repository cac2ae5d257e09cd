/*
 * Draws one work order as a pressable card with its period above a single line of type and task.
 * The list passes the ticket and its kind, and the card hands the whole ticket back when pressed.
 * The kind decides which times are shown: the planned ones for open orders, the actual ones for
 * finished ones.
 */
import { memo } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { taskOf } from '@/app/tickets/create/filter/resultRules'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { typeText } from '@/app/tickets/data/orderTexts'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { periodOf, type TicketListKind } from './nodeTickets'

type Props = {
  readonly ticket: ServerTicket
  readonly kind: TicketListKind
  readonly onPress: (ticket: ServerTicket) => void
}

/**
 * `memo` compares the props by identity, so a ticket must be replaced and not changed in place, or
 * its row keeps the old text.
 */
export const NodeTicketRow = memo(function NodeTicketRow({ ticket, kind, onPress }: Props) {
  return (
    <Pressable
      testID={`assets.ticket.${ticket.Id}`}
      accessibilityRole="button"
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      onPress={() => onPress(ticket)}
    >
      <PlainText style={styles.period}>{periodOf(ticket, kind)}</PlainText>
      <PlainText numberOfLines={1} style={styles.task}>
        {`${typeText(ticket.TicketType)}: ${taskOf(ticket)}`}
      </PlainText>
    </Pressable>
  )
})

/**
 * The colours are read from the theme inside the function, so they are those that hold when it
 * runs.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginTop: 8,
      marginHorizontal: 10,
      paddingVertical: 12,
      paddingHorizontal: 16,
      borderRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.7 },
    period: { ...textRoles.row, color: appTheme.vhTextTitle },
    task: { ...textRoles.body, marginTop: 4, color: appTheme.vhTextSecondary },
  }),
)
