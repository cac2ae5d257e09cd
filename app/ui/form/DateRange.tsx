import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { DateDialog } from './DateDialog'
import { sayDate, type DateMode } from './dates'

type End = 'start' | 'end'

type Props = {
  readonly title: string
  /** What the ends are called: in their place while they are open, and over the dialog. */
  readonly labels: Readonly<Record<End, string>>
  readonly start?: Date
  readonly end?: Date
  readonly mode?: DateMode
  /** Each end limits the other one. */
  readonly isBounded?: boolean
  /** The dialog opens on the end's own value, and not on today. */
  readonly isAtValue?: boolean
  /** For a search in the past: no day after today. */
  readonly isPast?: boolean
  readonly onChange: (end: End, date: Date) => void
  readonly testID: string
}

/** Two days or times side by side, as filters ask for them. */
export function DateRange({ title, labels, mode = 'date', isBounded, testID, ...props }: Props) {
  const { start, end, onChange, isAtValue = isBounded } = props
  const [asked, setAsked] = useState<End | null>(null)
  const latest = props.isPast ? new Date() : undefined
  const box = (name: End) => {
    const text = props[name] && sayDate(props[name], mode)
    return (
      <Pressable
        testID={`${testID}.${name}`}
        accessibilityRole="button"
        accessibilityLabel={[labels[name], text].filter(Boolean).join(', ')}
        hitSlop={4}
        style={({ pressed }) => [styles.box, pressed && styles.pressed]}
        onPress={() => setAsked(name)}
      >
        <PlainText style={[styles.text, !text && styles.open]}>{text ?? labels[name]}</PlainText>
      </Pressable>
    )
  }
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
          mode={mode}
          title={labels[asked]}
          value={isAtValue ? props[asked] : undefined}
          minimum={isBounded && asked === 'end' ? start : undefined}
          maximum={(isBounded && asked === 'start' && end) || latest}
          onConfirm={date => {
            setAsked(null)
            onChange(asked, date)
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
      paddingHorizontal: 4,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
    },
    pressed: { opacity: 0.5 },
    text: { ...textRoles.body, textAlign: 'center', color: appTheme.vhTextTitle },
    open: { color: appTheme.vhTextDisabled },
    dash: { width: 10, height: 1, marginHorizontal: 6, backgroundColor: appTheme.vhTextSecondary },
  }),
)
