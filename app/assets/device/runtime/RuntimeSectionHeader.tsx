/*
 * Draws a title with an arrow, the whole of it a button. It keeps no state: `isExpanded` sets both
 * the arrow and what a screen reader hears, and a press just calls `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly title: string
  /**
   * Left out, it counts as closed.
   */
  readonly isExpanded?: boolean
  readonly onPress: () => void
}

/** Opens and closes what stands below it. */
export const RuntimeSectionHeader = ({ title, isExpanded = false, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    aria-expanded={isExpanded}
    hitSlop={12}
    style={({ pressed }) => [styles.header, pressed && styles.pressed]}
    onPress={onPress}
  >
    <PlainText style={styles.title}>{title}</PlainText>
    <FontIcon
      type={isExpanded ? 'icon_arrow_up' : 'icon_arrow_down'}
      size={16}
      color={appTheme.vhTextSecondary}
    />
  </Pressable>
)

/**
 * The title takes all the width the arrow leaves, which holds the arrow at the far end.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center' },
    pressed: { opacity: 0.6 },
    title: { ...textRoles.heading, flex: 1, color: appTheme.vhTextTitle },
  }),
)
