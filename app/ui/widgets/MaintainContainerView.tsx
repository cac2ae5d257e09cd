import { Children, useContext, useState, type ReactNode, type RefObject } from 'react'
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { appTheme } from '@/app/ui/theme/appTheme'

type Props = {
  /** The pages; all are built at once, and keep their state. */
  readonly children: ReactNode
  /** Scrolling it to `i * window width` shows page i, also after a turn; the user can't swipe. */
  readonly scrollViewRef: RefObject<ScrollView | null>
  /** The page that can be reached, already while it comes; else the one that is scrolled to. */
  readonly shown?: number
}

export function MaintainContainerView({ children, scrollViewRef, shown }: Props) {
  const { width } = useWindowDimensions()
  // Screens end beside a notch, pages do not: what reaches further would be cut off.
  const sides = useContext(SafeAreaInsetsContext)
  const paddingRight = (sides?.left ?? 0) + (sides?.right ?? 0)
  const [passed, setPassed] = useState(0)
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setPassed(Math.round(nativeEvent.contentOffset.x / width))

  return (
    <ScrollView
      ref={scrollViewRef}
      horizontal
      pagingEnabled
      scrollEnabled={false}
      bounces={false}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
    >
      {Children.map(children, (child, index) => (
        <View
          {...outOfReach(index !== (shown ?? passed))}
          style={[styles.page, { width, paddingRight, backgroundColor: appTheme.vhBgContainer }]}
        >
          {child}
        </View>
      ))}
    </ScrollView>
  )
}

/** Screen readers, and the browser's tab key, stay on the page that is shown. */
const outOfReach = (hidden: boolean): object => ({ 'aria-hidden': hidden, inert: hidden })

// A browser wraps each page once more. The page is as high as that, whatever lies in it: else all rows
// of a list would be drawn, and none could be scrolled to.
const styles = StyleSheet.create({ page: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' } })
