/*
 * Wraps content in a scroll view and compares the measured height of the view with that of its
 * content. If the content is higher, an arrow appears below, and each scroll event decides whether
 * it is still visible.
 */
import { useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { appTheme } from '@/app/ui/theme/appTheme'

type Props = {
  readonly style?: StyleProp<ViewStyle>
  readonly children: ReactNode
}

/** Scrolls what does not fit, under which an arrow stands until the end has been seen. */
export function MoreBelow({ style, children }: Props) {
  // Both heights are 0 until the layout reports them, so no arrow flashes up on the first draw.
  const [height, setHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)
  const [isAtEnd, setAtEnd] = useState(false)
  // Heights are rounded differently.
  const scrolls = height > 0 && contentHeight > height + 1
  return (
    <>
      <ScrollView
        alwaysBounceVertical={false}
        style={style}
        onLayout={event => setHeight(event.nativeEvent.layout.height)}
        onContentSizeChange={(_, size) => setContentHeight(size)}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent: { contentOffset } }) =>
          setAtEnd(contentOffset.y + height >= contentHeight - 1)
        }
      >
        {children}
      </ScrollView>
      {scrolls && (
        <View style={[styles.foot, isAtEnd && styles.seen]}>
          <FontIcon type="icon_arrow_down" size={14} color={appTheme.vhTextSecondary} />
        </View>
      )}
    </>
  )
}

/**
 * At the end the arrow turns transparent but keeps its room. Removing it could make the scroll
 * view higher and shift the very end that was just reached.
 */
const styles = StyleSheet.create({
  foot: { alignItems: 'center', paddingVertical: 4 },
  seen: { opacity: 0 },
})
