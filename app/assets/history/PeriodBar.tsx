import dayjs from 'dayjs'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { DateDialog } from '@/app/ui/form/DateDialog'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { after, before, hasNext, periodOf, periodText, type Period } from './period'

type Props = { readonly period: Period; readonly onChange: (period: Period) => void }

/** Says which time is shown, and leads to the one before and after. A day can be chosen. */
export function PeriodBar({ period, onChange }: Props) {
  const [isChoosing, setChoosing] = useState(false)
  const arrow = (icon: IconName, label: string, next: Period) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      style={styles.arrow}
      onPress={() => onChange(next)}
    >
      <FontIcon type={icon} size={16} color={appTheme.vhTextSecondary} />
    </Pressable>
  )
  return (
    <View style={styles.bar}>
      {arrow('icon_arrow_left', localStr('app_previous'), before(period))}
      <Pressable
        testID="history.period"
        accessibilityRole="button"
        disabled={period.step !== 'day'}
        onPress={() => setChoosing(true)}
      >
        <PlainText style={styles.text}>{periodText(period)}</PlainText>
      </Pressable>
      {hasNext(period, dayjs()) ? (
        arrow('icon_arrow_right', localStr('app_next'), after(period))
      ) : (
        <View style={styles.arrow} />
      )}
      {isChoosing && (
        <DateDialog
          value={period.start.toDate()}
          maximum={new Date()}
          onCancel={() => setChoosing(false)}
          onConfirm={day => {
            setChoosing(false)
            onChange(periodOf('day', dayjs(day)))
          }}
        />
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: { flexDirection: 'row', alignItems: 'center' },
    arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    text: { ...textRoles.row, color: appTheme.vhTextPrimary },
  }),
)
