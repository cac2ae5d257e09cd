import {
  Pressable,
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from './PlainText'

type BottomAction = {
  /** Names the button: no two of a bar are the same. */
  readonly title: string
  readonly textColor?: ColorValue
  readonly onPressCallBack?: () => void
  readonly btnStyle?: StyleProp<ViewStyle>
}

type Props = { readonly actions: readonly BottomAction[]; readonly style?: StyleProp<ViewStyle> }

/** The buttons at the foot of a detail screen. */
export function BottomActionBar({ actions, style }: Props) {
  return (
    <View style={[styles.bar, style]}>
      {actions.map(({ title, textColor = appTheme.vhTextPrimary, onPressCallBack, btnStyle }) => (
        <Pressable
          key={title}
          accessibilityRole="button"
          style={[styles.button, btnStyle]}
          onPress={() => onPressCallBack?.()}
        >
          <PlainText style={[styles.text, { color: textColor }]}>{title}</PlainText>
        </Pressable>
      ))}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: {
      width: '100%',
      minHeight: 84,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: schemeColor(appTheme.background.primary, 'vhBgLayout'),
    },
    button: {
      minHeight: 45,
      marginHorizontal: 8,
      paddingHorizontal: 16,
      borderRadius: 6,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: schemeColor('#ddd', 'vhBorderBase'),
      alignItems: 'center',
      justifyContent: 'center',
    },
    text: { fontSize: 15, textAlign: 'center' },
  }),
)
