import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from './PlainText'

type Props = {
  readonly label: string
  /** Small, behind the label. */
  readonly labelNote?: string
  readonly value?: string | number | null
  /** A hairline parts it from the row above. */
  readonly hasLine?: boolean
  /** Opens something, as the arrow says. */
  readonly onPress?: () => void
  readonly testID?: string
  /** Stands in place of a value. */
  readonly children?: ReactNode
}

/** One thing that is known: what it is, and what it says. */
export function LabelledRow(props: Props) {
  const { label, labelNote, value, hasLine, onPress, testID, children } = props
  const look = [styles.row, hasLine && styles.line]
  const content = (
    <>
      <PlainText style={styles.label}>
        {label}
        {labelNote ? <PlainText style={styles.note}>{labelNote}</PlainText> : null}
      </PlainText>
      <View style={styles.value}>
        {children ?? (
          <PlainText selectable={!onPress} style={styles.text}>
            {value}
          </PlainText>
        )}
      </View>
      {onPress && <FontIcon type="arrow_right" size={16} color={appTheme.vhTextSecondary} />}
    </>
  )
  if (!onPress) {
    return (
      // Only a row without children is read as one: a screen reader would not reach buttons in it.
      <View testID={testID} accessible={!children} style={look}>
        {content}
      </View>
    )
  }
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [look, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: appTheme.vhBorderSplit },
    pressed: { opacity: 0.6 },
    label: {
      ...textRoles.body,
      flexShrink: 1,
      maxWidth: '70%',
      paddingVertical: 10,
      color: appTheme.vhTextSecondary,
    },
    note: { ...textRoles.note, color: appTheme.vhTextDisabled },
    value: { flex: 1, alignItems: 'flex-end', paddingVertical: 10, rowGap: 6 },
    // A long word, such as an address, breaks before it covers the label.
    text: { ...textRoles.body, maxWidth: '100%', textAlign: 'right', color: appTheme.vhTextTitle },
  }),
)
