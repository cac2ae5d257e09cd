/*
 * Draws a found ticket as a card to press: title and period, then the task, then the place. Two
 * kinds of ticket share it, and `isService` decides which fields are read and which marks can
 * appear. What counts as a finding or as overdue, and how the task reads, comes from resultRules;
 * here the answers become a dot, colours and lines.
 */
import dayjs from 'dayjs'
import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { periodText } from '@/app/ui/format/periodText'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { hasFinding, isOverdue, taskOf, type FoundTicket } from './resultRules'

type Props = {
  readonly ticket: FoundTicket
  /** It is a logbook ticket. */
  readonly isService: boolean
  /**
   * Called with the ticket of this row, so that one handler can serve many rows.
   */
  readonly onPress: (ticket: FoundTicket) => void
}

/**
 * The memo compares props shallowly, so a list that draws again can skip rows whose props are the
 * same. The clock for the overdue colour is read while drawing, so the colour follows at the next
 * draw and not at the minute the time runs out.
 */
export const ResultRow = memo(function ResultRow({ ticket, isService, onPress }: Props) {
  // A finding is not looked for in logbook tickets. It gives both the dot and the red title, while
  // `HasError` gives the red title alone.
  const isFound = !isService && hasFinding(ticket)
  // Empty building names are dropped before joining: ['A', '', 'B'] reads "A、B", with no gap
  // between two marks. Without any names to read, the icon stands alone in its line.
  const place = isService
    ? ticket.CustomerLocation
    : ticket.BuildingNames?.filter(Boolean).join('、')
  // The title takes the width that is left and is cut to one line, so the urgent mark and the
  // period stay whole beside it. The task line is left out for logbook tickets.
  return (
    <Pressable
      testID={`results.row.${ticket.Id}`}
      accessibilityRole="button"
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      onPress={() => onPress(ticket)}
    >
      <View style={styles.line}>
        {isFound && <View style={styles.dot} />}
        <PlainText
          numberOfLines={1}
          style={[styles.title, (isFound || ticket.HasError) && styles.alarming]}
        >
          {isService ? ticket.Name : ticket.Title}
        </PlainText>
        {isService && ticket.IsUrgent && <PlainText style={styles.urgent}>急</PlainText>}
        <PlainText style={[styles.time, isOverdue(ticket, isService, dayjs()) && styles.alarming]}>
          {periodText(ticket.StartTime, ticket.EndTime, ' 至 ', '至')}
        </PlainText>
      </View>
      {!isService && (
        <PlainText numberOfLines={2} style={styles.task}>
          {taskOf(ticket)}
        </PlainText>
      )}
      <View style={[styles.line, styles.place]}>
        <FontIcon type="arrow_location" size={14} color={appTheme.vhTextSecondary} />
        <PlainText numberOfLines={1} style={styles.placeName}>
          {place}
        </PlainText>
      </View>
    </Pressable>
  )
})

/**
 * `alarming` sets nothing but the colour and has to come after `title` or `time` in a style array,
 * as the later style wins.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginTop: 8,
      marginHorizontal: 16,
      padding: 16,
      paddingTop: 12,
      borderRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.7 },
    line: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: appTheme.vhErrorNormal },
    title: { ...textRoles.heading, flex: 1, color: appTheme.vhTextTitle },
    time: { ...textRoles.note, color: appTheme.vhTextSecondary },
    alarming: { color: appTheme.vhErrorNormal },
    urgent: {
      ...textRoles.note,
      width: 22,
      borderWidth: 1,
      borderRadius: 2,
      textAlign: 'center',
      color: appTheme.vhErrorNormal,
      borderColor: appTheme.vhErrorBorder,
      backgroundColor: appTheme.vhErrorBg,
    },
    task: { ...textRoles.body, marginTop: 4, color: appTheme.vhTextPrimary },
    place: {
      marginTop: 12,
      paddingTop: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderBase,
    },
    placeName: { ...textRoles.body, flex: 1, color: appTheme.vhTextPrimary },
  }),
)
