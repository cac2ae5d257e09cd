/*
 * Lays out one ticket of a list as a card. The title, state badge and `children` sit inside a
 * single pressable that calls `onPress`, while `footer` is placed after it, so pressing a footer
 * button doesn't open the ticket as well.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { TicketRecord } from '@/modules/ticket-kit/records/records'
import { StateBadge } from './StateBadge'

type Props = {
  readonly ticket: TicketRecord
  readonly onPress: () => void
  /**
   * Drawn inside the pressable, so a tap on plain content here opens the ticket too.
   */
  readonly children: ReactNode
  /** Has buttons of its own, below what opens the ticket. */
  readonly footer?: ReactNode
}

/** A ticket as lists show it: its title and state, and below them what its module says of it. */
export const TicketCard = ({ ticket, onPress, children, footer }: Props) => (
  <View style={styles.card}>
    <Pressable
      testID={`tickets.row.${ticket.id}`}
      accessibilityRole="button"
      style={({ pressed }) => [styles.body, pressed && styles.pressed]}
      onPress={onPress}
    >
      <View style={styles.line}>
        <PlainText style={styles.title} numberOfLines={1}>
          {ticket.title}
        </PlainText>
        <StateBadge state={ticket.ticketState} />
      </View>
      {children}
    </Pressable>
    {footer}
  </View>
)

/**
 * Theme colours are read inside the function given to `amStyleProxy`; a colour copied to a
 * constant outside would bypass it. The title's `flex: 1` takes the width that the badge leaves,
 * and longer titles are cut to one line.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginTop: 8,
      borderRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    body: { padding: 16, paddingTop: 12 },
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
  }),
)
