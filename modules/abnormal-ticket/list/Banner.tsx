import { Pressable, StyleSheet } from 'react-native'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { SpinView } from '@/app/ui/widgets/SpinView'

type Props = {
  readonly icon: IconName
  readonly text: string
  readonly color: string
  readonly isTurning?: boolean
  readonly onPress?: () => void
  readonly testID?: string
}

/** A line about the connection, or about what waits for one. */
export function Banner({
  icon,
  text,
  color,
  isTurning,
  onPress,
  testID = 'tickets.banner',
}: Props) {
  const glyph = <FontIcon type={icon} size={13} color={color} />
  return (
    <Pressable
      testID={testID}
      accessibilityRole={onPress ? 'button' : 'text'}
      disabled={!onPress}
      style={styles.banner}
      onPress={onPress}
    >
      {isTurning ? <SpinView>{glyph}</SpinView> : glyph}
      <PlainText style={styles.text}>{text}</PlainText>
      {onPress && <FontIcon type="icon_asset_folder" size={16} color={color} />}
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    banner: {
      minHeight: 36,
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: 7,
      paddingHorizontal: 16,
      backgroundColor: appTheme.vhBgContainer,
    },
    text: {
      flex: 1,
      marginHorizontal: 6,
      fontSize: 12,
      lineHeight: 18,
      color: appTheme.vhTextPrimary,
    },
  }),
)
