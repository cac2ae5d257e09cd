/*
 * Draws a round camera button for whoever may change a picture; what a press does is up to the
 * caller. It has no text, so its label is there for screen readers.
 */
import { Pressable, StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'

/** Stands in a corner of the picture that it changes. */
export const LogoButton = ({ onPress }: { readonly onPress: () => void }) => (
  <Pressable
    testID="asset.changePicture"
    accessibilityRole="button"
    accessibilityLabel={localStr('app_choose_photos')}
    hitSlop={8}
    style={styles.button}
    onPress={onPress}
  >
    <FontIcon type="camera" size={16} color="white" />
  </Pressable>
)

/**
 * The radius is half of the side, 15 of 30, which makes the circle.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: '#0008',
  },
})
