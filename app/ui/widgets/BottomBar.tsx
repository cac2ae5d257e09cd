import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { useEdges, useReach } from '@/platform/edges'

type Props = {
  readonly borderColor?: string
  readonly backgroundColor?: string
  readonly height?: number
  /** Of the row of buttons. */
  readonly style?: StyleProp<ViewStyle>
  readonly children?: ReactNode
}

/** Holds the action buttons of a screen, below what scrolls. All look alike, unless there is a reason. */
export function BottomBar({
  borderColor = appTheme.vhBorderSplit,
  backgroundColor = appTheme.vhBgContainer,
  height,
  style,
  children,
}: Props) {
  const look = { borderColor, backgroundColor, paddingBottom: useEdges().bottom }
  return (
    <View style={[styles.bar, useReach(), look]}>
      <View style={[styles.row, { minHeight: height }, style]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
})
