/*
 * Shows the first and the last day of a period as two buttons, and lets the user change one of
 * them at a time in a date dialog. The period belongs to the parent: a confirmed day goes out
 * through onChange as a whole new period, and the bar shows it once the parent passes it back. The
 * only state held here is which end is being asked for.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { DateDialog } from '@/app/ui/form/DateDialog'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Period } from './dashboardRules'

type Props = { readonly period: Period; readonly onChange: (period: Period) => void }

/** The days that a dashboard is about. */
export function PeriodBar({ period, onChange }: Props) {
  // Undefined while no dialog is open.
  const [asked, ask] = useState<keyof Period>()
  const { from, to } = period
  const take = (date: Date) => {
    ask(undefined)
    const day = dayjs(date)
    // The call of ask above does not change asked in this closure, so it still names the end that
    // was tapped. A last day of 14 March becomes 23:59:59.999 of that day, so the whole day
    // counts.
    onChange(asked === 'from' ? { from: day.startOf('day'), to } : { from, to: day.endOf('day') })
  }
  const drawEnd = (end: keyof Period) => (
    <Pressable
      testID={`period.${end}`}
      accessibilityRole="button"
      style={styles.end}
      onPress={() => ask(end)}
    >
      <PlainText style={styles.text}>{period[end].format(localStr('YYYY年MM月DD日'))}</PlainText>
      <FontIcon type="icon_arrow_down" size={14} color={appTheme.vhTextTitle} />
    </Pressable>
  )
  // The other end limits the choice, which keeps from before to; both may fall on the same day.
  return (
    <View style={styles.bar}>
      {drawEnd('from')}
      <PlainText style={styles.text}>{localStr('至')}</PlainText>
      {drawEnd('to')}
      {asked && (
        <DateDialog
          // Whoever looks for an end counts from the start.
          value={from.toDate()}
          minimum={asked === 'to' ? from.toDate() : undefined}
          maximum={asked === 'from' ? to.toDate() : undefined}
          onConfirm={take}
          onCancel={() => ask(undefined)}
        />
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-evenly',
      marginTop: 12,
      marginHorizontal: 12,
      borderRadius: 8,
      backgroundColor: appTheme.vhFill3,
    },
    end: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
    text: { ...textRoles.body, color: appTheme.vhTextTitle },
  }),
)
