/*
 * A square, pressable cell with an icon above at most two lines of text, for actions that stand in
 * the photo grid ahead of the pictures. The caller gives the edge length, so the cell matches the
 * photos beside it.
 */
import { Pressable, StyleSheet } from 'react-native'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** What a cell before the photos offers. */
export type CellAction = {
  /**
   * Also the cell's list key in the photo grid, so two actions of one grid need different ones.
   */
  readonly testID: string
  readonly icon: IconName
  readonly text: string
  readonly onPress: () => void
}

type Props = { readonly action: CellAction; readonly size: number }

/**
 * The icon grows with the cell: at a size of 120 it is 40.
 */
export const ActionCell = ({ action: { testID, icon, text, onPress }, size }: Props) => (
  <Pressable
    testID={testID}
    accessibilityRole="button"
    onPress={onPress}
    style={[styles.cell, { width: size, height: size }]}
  >
    <FontIcon type={icon} size={size / 3} color={appTheme.vhTextTitle} />
    <PlainText numberOfLines={2} style={styles.text}>
      {text}
    </PlainText>
  </Pressable>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    cell: {
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 4,
      gap: 6,
      backgroundColor: appTheme.vhBgContainer,
    },
    text: { fontSize: 14, textAlign: 'center', color: appTheme.vhTextTitle },
  }),
)
