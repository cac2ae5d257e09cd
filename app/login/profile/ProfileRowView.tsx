import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { ProfileRow } from './profileRows'

type Props = {
  readonly row: ProfileRow
  readonly isFirst: boolean
  /** Without it, the row is only read. */
  readonly onPress?: () => void
}

/** One line of the profile: what it is on the left, its value on the right. */
export function ProfileRowView({ row, isFirst, onPress }: Props) {
  const testID = `profile.row.${row.id}`
  const content = (
    <View style={[styles.inside, !isFirst && styles.line]}>
      <PlainText style={styles.title}>{localStr(row.title)}</PlainText>
      <View style={styles.right}>
        <PlainText numberOfLines={3} style={styles.value}>
          {row.value}
        </PlainText>
      </View>
      {onPress && (
        <FontIcon
          type="arrow_right"
          size={16}
          color={appTheme.vhTextSecondary}
          style={styles.arrow}
        />
      )}
    </View>
  )
  // A screen reader would call a button that can't be pressed "disabled".
  if (!onPress) {
    return (
      <View testID={testID} accessible style={styles.row}>
        {content}
      </View>
    )
  }
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { paddingHorizontal: 20, backgroundColor: appTheme.vhBgContainer },
    pressed: { opacity: 0.5 },
    inside: {
      minHeight: 50,
      paddingVertical: 8,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
    },
    line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: appTheme.vhBorderSplit },
    title: { maxWidth: '60%', fontSize: 16, fontWeight: 'bold', color: appTheme.vhTextTitle },
    // A text aligned to the right would lose the mark of what was cut off, in the browser.
    right: { flex: 1, alignItems: 'flex-end' },
    // The glyph is narrower than its square, and should end where the values do.
    arrow: { marginRight: -5 },
    value: { fontSize: 15, color: appTheme.vhTextPrimary },
  }),
)
