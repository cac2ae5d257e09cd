import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** What stands above the table, in one line as far as there is room. */
export const PaperHead = ({ texts }: { readonly texts: readonly string[] }) => (
  <View style={styles.head}>
    {texts.map(text => (
      <PlainText key={text} style={styles.value}>
        {text}
      </PlainText>
    ))}
  </View>
)

type LabelProps = { readonly text?: string; readonly isUpright?: boolean }

/** A printed cell of the paper form. Upright, its characters stand one below the other. */
export const LabelCell = ({ text = '', isUpright }: LabelProps) => (
  <View style={styles.label}>
    <PlainText style={styles.labelText} accessibilityLabel={text.replace('\n', '')}>
      {isUpright ? [...text].join('\n') : text}
    </PlainText>
  </View>
)

type ValueProps = {
  readonly text?: string
  readonly placeholder?: string
  /** Makes it a box to choose in. */
  readonly onPress?: () => void
  /** What is chosen, for screen readers. */
  readonly label: string
}

/** What is filled in, or is to be. */
export function Value({ text, placeholder = '请选择', onPress, label }: ValueProps) {
  if (!onPress) return <PlainText style={styles.value}>{text}</PlainText>
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label} ${text || placeholder}`}
      hitSlop={6}
      style={({ pressed }) => [styles.box, pressed && styles.pressed]}
      onPress={onPress}
    >
      <PlainText style={[styles.boxText, !text && styles.placeholder]}>
        {text || placeholder}
      </PlainText>
    </Pressable>
  )
}

type CellProps = { readonly isHigh?: boolean; readonly children: ReactNode }

export const Cell = ({ isHigh, children }: CellProps) => (
  <View style={[styles.cell, isHigh && styles.high]}>{children}</View>
)

export const GREEN_GROUND = 'rgba(61, 205, 88, 0.07)'

const styles = amStyleProxy(() =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: 12,
      marginBottom: 12,
    },
    label: {
      flex: 1,
      minHeight: 44,
      justifyContent: 'center',
      paddingVertical: 4,
      paddingHorizontal: 2,
      backgroundColor: GREEN_GROUND,
    },
    labelText: { ...textRoles.body, textAlign: 'center', color: appTheme.vhTextTitle },
    cell: { flex: 1, minHeight: 44, justifyContent: 'center', padding: 6 },
    value: { ...textRoles.body, color: appTheme.vhTextTitle },
    box: {
      flexGrow: 1,
      minHeight: 32,
      justifyContent: 'center',
      paddingVertical: 4,
      paddingHorizontal: 8,
      borderWidth: 1,
      borderColor: appTheme.vhBorderBase,
    },
    high: { minHeight: 102 },
    pressed: { opacity: 0.5 },
    boxText: { ...textRoles.body, color: appTheme.vhTextPrimary },
    placeholder: { color: appTheme.vhTextDisabled },
  }),
)
