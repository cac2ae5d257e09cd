import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { useEdges, useReach } from '@/platform/edges'
import { useSettled } from './useSettled'

type Props = {
  readonly borderColor?: string
  readonly backgroundColor?: string
  readonly height?: number
  /**
   * What the buttons are for. When that changes, the second of two quick taps is not for the new
   * ones: they take none for a moment.
   */
  readonly step?: string | null
  /** Of the row of buttons. */
  readonly style?: StyleProp<ViewStyle>
  readonly children?: ReactNode
}

/** Holds the action buttons of a screen, below what scrolls. All look alike, unless there is a reason. */
export function BottomBar({
  borderColor = appTheme.vhBorderSplit,
  backgroundColor = appTheme.vhBgContainer,
  height,
  step,
  style,
  children,
}: Props) {
  const look = { borderColor, backgroundColor, paddingBottom: useEdges().bottom }
  const pointerEvents = useSettled(step) ? 'auto' : 'none'
  return (
    <View style={[styles.bar, useReach(), look]}>
      <View style={[styles.row, { minHeight: height, pointerEvents }, style]}>{children}</View>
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
