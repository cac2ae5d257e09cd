import dayjs from 'dayjs'
import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

type DayProps = {
  readonly day: string
  readonly isSelected: boolean
  readonly isMarked: boolean
  readonly onPressDate: (day: string) => void
}

const DayCell = memo(function DayCell({ day, isSelected, isMarked, onPressDate }: DayProps) {
  const { vhTextInverse, vhBrandNomarl } = appTheme
  const [ink, ground] = isSelected ? [vhBrandNomarl, vhTextInverse] : [vhTextInverse, vhBrandNomarl]
  const spoken = dayjs(day).format('M/D')
  return (
    <Pressable
      testID={`tickets.day.${day}`}
      accessibilityRole="button"
      accessibilityLabel={isMarked ? `${spoken}, ${localStr('app_has_tickets')}` : spoken}
      aria-selected={isSelected}
      style={styles.cell}
      onPress={() => onPressDate(day)}
    >
      <View style={[styles.circle, { backgroundColor: ground }]}>
        <PlainText style={[styles.number, { color: ink }]} maxFontSizeMultiplier={1.2}>
          {Number(day.slice(-2))}
        </PlainText>
        {isMarked && <View style={[styles.dot, { backgroundColor: ink }]} />}
      </View>
    </Pressable>
  )
})

type Props = Pick<DayProps, 'onPressDate'> & {
  readonly days: readonly string[]
  readonly width: number
  readonly selectedDate: string
  readonly markedDate: ReadonlySet<string>
}

/** One week of the strip. */
export const WeekDays = ({ days, width, selectedDate, markedDate, onPressDate }: Props) => (
  <View style={[styles.week, { width }]}>
    {days.map(day => (
      <DayCell
        key={day}
        day={day}
        isSelected={day === selectedDate}
        isMarked={markedDate.has(day)}
        onPressDate={onPressDate}
      />
    ))}
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    week: { flexDirection: 'row' },
    cell: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
    circle: {
      width: 38,
      height: 38,
      borderRadius: 19,
      alignItems: 'center',
      justifyContent: 'center',
    },
    number: { fontSize: 18, lineHeight: 24 },
    dot: { position: 'absolute', bottom: 4, width: 4, height: 4, borderRadius: 2 },
  }),
)
