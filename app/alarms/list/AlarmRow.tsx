import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { isCommunication, measuredOf } from '@/app/alarms/alarmRules'
import { LevelCircle } from '@/app/alarms/LevelCircle'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { linesOf } from './alarmLines'

type Props = {
  readonly alarm: AlarmRecord
  readonly onPressItem: (alarm: AlarmRecord) => void
  readonly onPressTicket: (ticketId: string) => void
}

const titleOf = (alarm: AlarmRecord) =>
  isCommunication(alarm)
    ? alarm.typeName || '-'
    : `【${alarm.typeName ?? ''}】${measuredOf(alarm, '-')}`

export const AlarmRow = memo(function AlarmRow({ alarm, onPressItem, onPressTicket }: Props) {
  const ticketId = alarm.hasTicket ? alarm.ticketId : undefined
  return (
    <View>
      <Pressable
        testID={`alarms.row.${alarm.id}`}
        accessibilityRole="button"
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        onPress={() => onPressItem(alarm)}
      >
        <LevelCircle alarm={alarm} />
        <View style={styles.texts}>
          {/* The measured value stands at its end. */}
          <PlainText style={[styles.title, ticketId && styles.besideTicket]} numberOfLines={2}>
            {titleOf(alarm)}
          </PlainText>
          {linesOf(alarm).map(line => (
            <PlainText key={line} style={styles.line} numberOfLines={1}>
              {line}
            </PlainText>
          ))}
        </View>
      </Pressable>
      {/* Over the row and not in it: a button in a button can't be reached by everybody. */}
      {!!ticketId && (
        <Pressable
          testID={`alarms.ticket.${alarm.id}`}
          accessibilityRole="button"
          accessibilityLabel={localStr('lang_alarm_action_inspect_ticket')}
          hitSlop={12}
          style={styles.ticket}
          onPress={() => onPressTicket(ticketId)}
        >
          <FontIcon type="ticket_finished" size={12} color={appTheme.vhTextPrimary} />
        </Pressable>
      )}
    </View>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: 12,
      paddingHorizontal: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.6 },
    texts: { flex: 1, marginLeft: 12 },
    title: { ...textRoles.heading, color: appTheme.vhTextTitle },
    besideTicket: { marginRight: 32 },
    ticket: {
      position: 'absolute',
      top: 13,
      right: 16,
      padding: 4,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
      backgroundColor: appTheme.vhFill3,
    },
    line: { ...textRoles.note, color: appTheme.vhTextPrimary },
  }),
)
