/*
 * Draws the head of a section of results, with its title, its count and an arrow, as one button
 * that folds or unfolds the section. It holds no state: `isFold` comes in with the head, and a
 * press asks the parent for the opposite.
 */
import { Pressable, StyleSheet } from 'react-native'
import type { SectionHeader } from '@/app/tickets/data/slices/ticketSections'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = { readonly head: SectionHeader; readonly onFold: (isFold: boolean) => void }

/**
 * Pressing an open head calls onFold(true); the arrow turns when the new `isFold` comes back.
 */
export const ResultSectionHead = ({ head: { title, count, isFold }, onFold }: Props) => (
  <Pressable
    accessibilityRole="button"
    aria-expanded={!isFold}
    style={styles.head}
    onPress={() => onFold(!isFold)}
  >
    <PlainText style={styles.title}>{`${title}  (${count})`}</PlainText>
    <FontIcon
      type={isFold ? 'icon_arrow_up' : 'icon_arrow_down'}
      size={13}
      color={appTheme.vhTextSecondary}
    />
  </Pressable>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    head: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: 16,
    },
    title: { ...textRoles.body, color: appTheme.vhTextSecondary },
  }),
)
