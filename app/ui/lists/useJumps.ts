import { useCallback, useRef } from 'react'
import type { LayoutChangeEvent, ScrollView } from 'react-native'

/** For a long form beside a `LetterIndexBar`: its sections say where they stand. */
export function useJumps() {
  const scroll = useRef<ScrollView>(null)
  const places = useRef(new Map<string, number>())
  return {
    scroll,
    /** The `onLayout` of the section with this heading. */
    placeOf: useCallback(
      (heading: string) => (event: LayoutChangeEvent) =>
        void places.current.set(heading, event.nativeEvent.layout.y),
      [],
    ),
    jump: useCallback((heading: string) => {
      const y = places.current.get(heading)
      if (y !== undefined) scroll.current?.scrollTo({ y, animated: false })
    }, []),
  }
}
