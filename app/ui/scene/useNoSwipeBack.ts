import { useEffect } from 'react'
import { useScene, type Navigation } from './scene'

/** How many parts of a screen want its user to stay. */
const wanting = new WeakMap<Navigation, number>()

function want(navigation: Navigation, change: 1 | -1): void {
  const count = (wanting.get(navigation) ?? 0) + change
  wanting.set(navigation, count)
  navigation.setOptions?.({ gestureEnabled: count === 0 })
}

/** While active, a swipe from the edge does not lead back from this screen. */
export function useNoSwipeBack(isActive: boolean): void {
  const { navigation } = useScene()
  useEffect(() => {
    if (!isActive) return
    want(navigation, 1)
    return () => want(navigation, -1)
  }, [navigation, isActive])
}
