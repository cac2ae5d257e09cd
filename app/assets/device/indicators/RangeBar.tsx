/*
 * Shows the two ends of a range of days, a dialog to change either, and the search button. The
 * range belongs to the parent; only the open dialog, the end touched last and the fault are kept
 * here. A confirmed date goes through change, which checks the new range and reports it upwards. A
 * faulty range blocks the button until a later change mends it.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { toast } from '@/app/ui/dialogs/toast'
import { DateDialog } from '@/app/ui/form/DateDialog'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { dayText, rangeFault, type DayRange } from './days'

/**
 * Serves as key into both the range and LABELS, so one function can draw either end.
 */
type End = keyof DayRange

type Props = {
  readonly range: DayRange
  readonly onChange: (range: DayRange) => void
  readonly onSearch: () => void
}

const LABELS = { StartTime: '开始时间', EndTime: '结束时间' } as const
const NOTICE_SECONDS = 2

/** The days that the indicators are about. */
export function RangeBar({ range, onChange, onSearch }: Props) {
  // Stays set after the dialog closes, since it also tells which end to mark as wrong.
  const [last, setLast] = useState<End>()
  const [isOpen, setOpen] = useState(false)
  const [isFault, setFault] = useState(false)

  // The range is passed on even with a fault, so the bar shows the day that was picked and the
  // user can correct either end.
  function change(next: DayRange): void {
    const fault = rangeFault(next, Date.now())
    setFault(fault !== undefined)
    if (fault) toast.showError(fault, undefined, NOTICE_SECONDS)
    onChange(next)
  }

  const day = (end: End) => {
    // Only the end touched last is marked, although a fault concerns the pair. With the start
    // picked after the end, the start turns red; pressing the end moves the mark there.
    const isWrong = isFault && (last ?? end) === end
    return (
      <Pressable
        testID={`device.days.${end}`}
        accessibilityRole="button"
        accessibilityLabel={`${LABELS[end]}, ${range[end]}`}
        style={({ pressed }) => [styles.day, isWrong && styles.wrong, pressed && styles.pressed]}
        onPress={() => {
          setLast(end)
          setOpen(true)
        }}
      >
        <PlainText style={[styles.text, isWrong && styles.wrongText]}>{range[end]}</PlainText>
      </Pressable>
    )
  }
  return (
    <View style={styles.bar}>
      {day('StartTime')}
      <View style={styles.dash} />
      {day('EndTime')}
      <Button
        testID="device.days.search"
        text="查看"
        disabled={isFault}
        onClick={onSearch}
        style={styles.button}
        textStyle={textRoles.body}
      />
      {isOpen && last && (
        <DateDialog
          title={LABELS[last]}
          value={dayjs(range[last]).toDate()}
          onConfirm={date => {
            setOpen(false)
            // Replaces only the end being edited and checks it together with the other, which
            // stays as it was.
            change({ ...range, [last]: dayText(date) })
          }}
          onCancel={() => setOpen(false)}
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
      padding: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    day: {
      flex: 1,
      minHeight: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
    },
    pressed: { opacity: 0.5 },
    wrong: { borderColor: appTheme.vhErrorNormal },
    text: { ...textRoles.body, color: appTheme.vhTextTitle },
    wrongText: { color: appTheme.vhErrorNormal },
    dash: { width: 8, height: 1, marginHorizontal: 6, backgroundColor: appTheme.vhTextSecondary },
    button: { marginLeft: 12 },
  }),
)
