import { useContext, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'

type Props = {
  readonly borderColor?: string
  readonly backgroundColor?: string
  readonly height?: number
  readonly style?: StyleProp<ViewStyle>
  readonly children?: ReactNode
}

/** Holds the action buttons of a screen, below what scrolls. */
export function BottomBar({
  borderColor = schemeColor(colors.TAB_BORDER, 'vhBorderSplit'),
  backgroundColor = schemeColor(colors.TAB, 'vhBgContainer'),
  height = 0,
  style,
  children,
}: Props) {
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0
  const look = { borderColor, backgroundColor, minHeight: height + bottom, paddingBottom: bottom }
  return <View style={[styles.bar, look, style]}>{children}</View>
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
  },
})
