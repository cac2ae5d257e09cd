import { useEffect, useRef } from 'react'
import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  SectionList,
} from 'react-native'

/** Each tab begins with its first row, however far the one before was scrolled. */
export function useTabStart(tab: number) {
  const list = useRef<SectionList<InventoryAsset>>(null)
  const head = useRef(0)
  const offset = useRef(0)

  useEffect(() => {
    // The tabs stay in sight, at the top.
    const [y, isBelow] = [head.current, offset.current > head.current]
    if (isBelow) list.current?.getScrollResponder()?.scrollTo({ y, animated: false })
  }, [tab])

  return {
    measureHead: ({ nativeEvent }: LayoutChangeEvent) => {
      head.current = nativeEvent.layout.height
    },
    list: {
      ref: list,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        offset.current = nativeEvent.contentOffset.y
      },
    },
  }
}
