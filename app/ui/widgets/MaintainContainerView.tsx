import {
  Children,
  useContext,
  useEffect,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from 'react'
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
  /** Scrolling it to `i * window width` shows page i; the user can't swipe. */
  readonly scrollViewRef: RefObject<ScrollView | null>
}

export function MaintainContainerView({ children, scrollViewRef }: Props) {
  const { width } = useWindowDimensions()
  // Screens end beside a notch, pages do not: what reaches further would be cut off.
  const sides = useContext(SafeAreaInsetsContext)
  const paddingRight = (sides?.left ?? 0) + (sides?.right ?? 0)
  const [shown, setShown] = useState(0)
  const page = useRef(0)

  // A turned phone has pages of another width, and the old offset would stand between two.
  useEffect(() => {
    scrollViewRef.current?.scrollTo({ x: page.current * width, animated: false })
  }, [scrollViewRef, width])

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    page.current = Math.round(nativeEvent.contentOffset.x / width)
    setShown(page.current)
  }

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
          {...outOfReach(index !== shown)}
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

// A browser wraps each page once more, and only a growing one fills that.
const styles = StyleSheet.create({ page: { flexGrow: 1, overflow: 'hidden' } })
