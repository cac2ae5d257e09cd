/*
 * A bordered square with a plus icon that calls back when pressed; it keeps no state, and its edge
 * length comes from the caller.
 */
import { Pressable, StyleSheet } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'

type Props = {
  readonly size: number
  /**
   * Read out by screen readers, as the tile shows an icon and no text.
   */
  readonly label: string
  readonly testID: string
  readonly onPress: () => void
}

/** Stands behind the pictures that were chosen, and leads to more. */
export const AddPictureTile = ({ size, label, testID, onPress }: Props) => (
  <Pressable
    testID={testID}
    role="button"
    aria-label={label}
    onPress={onPress}
    style={[styles.tile, { width: size, height: size }]}
  >
    <FontIcon type="icon_add" size={36} color={appTheme.vhTextSecondary} />
  </Pressable>
)

/**
 * The border lies within the given width and height.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    tile: {
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 2,
      borderColor: appTheme.vhBorderBase,
    },
  }),
)
