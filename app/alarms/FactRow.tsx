/*
 * Lays out one line of facts, the label on the left and the value on the right, with `FactText` as
 * the plain value to put inside `FactRow`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

/**
 * `children` may be several elements; `value` stacks them with a gap of 6.
 */
type Props = { readonly label: string; readonly children: ReactNode }

/** One thing that is known of an alarm. */
export const FactRow = ({ label, children }: Props) => (
  <View style={styles.row}>
    <PlainText style={styles.label}>{label}</PlainText>
    <View style={styles.value}>{children}</View>
  </View>
)

/**
 * Null and undefined become a dash, while 0 and an empty text are shown as they are.
 */
export const FactText = ({ text }: { readonly text?: string | number | null }) => (
  <PlainText style={styles.text}>{text ?? '-'}</PlainText>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: 10,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    label: { ...textRoles.body, marginRight: 16, color: appTheme.vhTextPrimary },
    value: { flex: 1, alignItems: 'flex-end', rowGap: 6 },
    text: { ...textRoles.body, flexShrink: 1, textAlign: 'right', color: appTheme.vhTextTitle },
  }),
)
