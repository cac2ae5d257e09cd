/*
 * Draws one line of a file list: the icon at the left, the name beside it, and under the name
 * whatever the caller puts there. It knows nothing of the file itself, so opening, icons and notes
 * are left to the cards that use it.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly name: string
  readonly icon: ReactNode
  /** Stands under the name. */
  readonly children?: ReactNode
  /**
   * The line lies on top of the row. Callers pass index > 0, so that lines stand only between
   * rows.
   */
  readonly hasLine: boolean
  /**
   * Without it the row is disabled.
   */
  readonly onPress?: () => void
}

/** A file in a card. A tap opens it. */
export const FileRow = ({ name, icon, children, hasLine, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    disabled={!onPress}
    style={({ pressed }) => [styles.row, hasLine && styles.nextRow, pressed && styles.pressed]}
    onPress={onPress}
  >
    {icon}
    <View style={styles.texts}>
      <PlainText style={styles.name}>{name}</PlainText>
      {children}
    </View>
  </Pressable>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
    nextRow: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    pressed: { opacity: 0.6 },
    texts: { flex: 1, marginLeft: 12 },
    name: { ...textRoles.row, color: appTheme.vhTextTitle },
  }),
)
