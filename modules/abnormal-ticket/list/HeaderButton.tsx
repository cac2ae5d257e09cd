import { Pressable, StyleSheet } from 'react-native'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'

type Props = {
  readonly icon: IconName
  readonly label: string
  readonly onPress: () => void
  readonly isDisabled?: boolean
  readonly testID: string
}

/** A white glyph on the brand's ground. */
export const HeaderButton = ({ icon, label, onPress, isDisabled, testID }: Props) => (
  <Pressable
    testID={testID}
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={isDisabled}
    hitSlop={6}
    style={styles.button}
    onPress={onPress}
  >
    <FontIcon type={icon} size={20} color={isDisabled ? '#ffffff88' : '#fff'} />
  </Pressable>
)

const styles = StyleSheet.create({
  button: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
})
