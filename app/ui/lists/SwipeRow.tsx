import { useEffect, useRef, type ReactNode } from 'react'
import { View } from 'react-native'
import { Swipeable } from 'react-native-gesture-handler'
import { useNativeDriver } from '@/platform/nativeDriver'
import { swallowClick } from '@/platform/swallowClick'
import type { OpenRow } from './openRow'

type Props = {
  readonly openRow: OpenRow
  readonly record: unknown
  /** How far the row slides to the left. */
  readonly distance: number
  /** Uncovered at the right end, as high as the row. */
  readonly hidden: ReactNode
  readonly children: ReactNode
}

export function SwipeRow({ openRow, record, distance, hidden, children }: Props) {
  const row = useRef<Swipeable>(null)

  // Left open, it would uncover the delete button of the record that moved into its place.
  useEffect(() => {
    const drawn = row.current
    return () => {
      if (drawn) openRow.replaced(drawn)
    }
  }, [openRow, record])

  const released = (tell: (row: Swipeable) => void) => {
    swallowClick()
    if (row.current) tell(row.current)
  }
  return (
    <View onStartShouldSetResponderCapture={() => openRow.touched(row.current)}>
      <Swipeable
        ref={row}
        useNativeAnimations={useNativeDriver}
        overshootRight={false}
        rightThreshold={distance / 10}
        renderRightActions={() => <View style={{ width: distance }}>{hidden}</View>}
        onSwipeableWillOpen={() => released(openRow.opened)}
        onSwipeableWillClose={() => released(openRow.closed)}
      >
        {children}
      </Swipeable>
    </View>
  )
}
