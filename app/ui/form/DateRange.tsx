import dayjs from 'dayjs'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { DateDialog } from './DateDialog'

/** Days, "YYYY-MM-DD". */
type Range = { readonly start: string; readonly end: string }
type End = keyof Range

type Props = Range & {
  readonly title: string
  /** What a screen reader says of the two ends. */
  readonly labels: Range
  readonly onChange: (change: Partial<Range>) => void
  readonly testID: string
}

/** Two days side by side, as filters ask for them. */
export function DateRange({ title, labels, onChange, testID, ...days }: Props) {
  const [asked, setAsked] = useState<End | null>(null)
  const box = (end: End) => (
    <Pressable
      testID={`${testID}.${end}`}
      accessibilityRole="button"
      accessibilityLabel={`${labels[end]}, ${days[end]}`}
      style={({ pressed }) => [styles.box, pressed && styles.pressed]}
      onPress={() => setAsked(end)}
    >
      <PlainText style={styles.day}>{days[end]}</PlainText>
    </Pressable>
  )
  return (
    <View>
      <PlainText style={styles.title}>{title}</PlainText>
      <View style={styles.row}>
        {box('start')}
        <View style={styles.dash} />
        {box('end')}
      </View>
      {asked && (
        <DateDialog
          title={labels[asked]}
          onConfirm={date => {
            setAsked(null)
            onChange({ [asked]: dayjs(date).format('YYYY-MM-DD') })
          }}
          onCancel={() => setAsked(null)}
        />
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    title: { marginBottom: 8, fontSize: 13, lineHeight: 20, color: appTheme.vhTextSecondary },
    row: { flexDirection: 'row', alignItems: 'center' },
    box: {
      flex: 1,
      minHeight: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
    },
    pressed: { opacity: 0.5 },
    day: { fontSize: 14, color: appTheme.vhTextTitle },
    dash: { width: 10, height: 1, marginHorizontal: 6, backgroundColor: appTheme.vhTextSecondary },
  }),
)
