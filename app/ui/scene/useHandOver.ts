import { useCallback } from 'react'
import { useScene, type Navigation } from './scene'

/** Whether the user can still see the screen: it is neither closed nor covered by another one. */
export const isOnTop = ({ isFocused }: Pick<Navigation, 'isFocused'>): boolean =>
  isFocused?.() !== false

/**
 * Makes a handler that closes this screen, and then hands over what was chosen in it. A second tap,
 * and one that comes through from below another screen, does nothing.
 */
export function useHandOver() {
  const { navigation } = useScene()
  return useCallback(
    <A extends readonly unknown[]>(deliver: (...chosen: A) => void) =>
      (...chosen: A): void => {
        if (!isOnTop(navigation)) return
        navigation.pop()
        deliver(...chosen)
      },
    [navigation],
  )
}
