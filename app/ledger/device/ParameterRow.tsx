/*
 * Draws a name at the left and, at the right, either a text value or whatever the caller puts in
 * its place. The row acts as a button only when it is given a handler.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly name: string
  readonly isLast: boolean
  readonly onPress?: () => void
  readonly value?: string
  /** Stands in place of a value. */
  readonly children?: ReactNode
}

/**
 * Only an undefined value lets the children through: an empty string still counts as a value and
 * hides them. Without onPress the row is disabled and has no button role, so it shows no pressed
 * state either.
 */
export const ParameterRow = ({ name, isLast, onPress, value, children }: Props) => (
  <Pressable
    accessibilityRole={onPress && 'button'}
    disabled={!onPress}
    style={({ pressed }) => [styles.row, !isLast && styles.line, pressed && styles.pressed]}
    onPress={onPress}
  >
    <PlainText style={styles.name}>{name}</PlainText>
    {value === undefined ? children : <PlainText style={styles.value}>{value}</PlainText>}
  </Pressable>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: 15,
      paddingVertical: 8,
    },
    line: { borderBottomWidth: 0.5, borderBottomColor: appTheme.vhBorderSplit },
    pressed: { opacity: 0.6 },
    name: { flex: 1, marginRight: 12, fontSize: 15, color: appTheme.vhTextTitle },
    value: { fontSize: 15, color: appTheme.vhTextPrimary },
  }),
)
