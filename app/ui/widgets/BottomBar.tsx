import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'

type Props = {
  readonly borderColor?: string
  readonly backgroundColor?: string
  readonly height?: number
  readonly style?: StyleProp<ViewStyle>
  readonly children?: ReactNode
}

/** Holds the action buttons of a screen at its bottom edge. */
export function BottomBar({
  borderColor = schemeColor(colors.TAB_BORDER, 'vhBorderSplit'),
  backgroundColor = schemeColor(colors.TAB, 'vhBgContainer'),
  height,
  style,
  children,
}: Props) {
  const look = { borderColor, backgroundColor, height }
  return <View style={[styles.bar, look, style]}>{children}</View>
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
  },
})
