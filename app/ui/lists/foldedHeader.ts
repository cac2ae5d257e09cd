import type { RefObject } from 'react'
import type { View } from 'react-native'

/**
 * For a list whose headers stay at its top, and fold their section: without its rows, the user would
 * be in the middle of the next one. Scrolls back to a header that has left its place. A header
 * further down is in sight, and the list stays as it is.
 */
export function showFolded(list: RefObject<View | null>, header: View | null, scroll: () => void) {
  list.current?.measureInWindow((_x, top) =>
    header?.measureInWindow((_left, y) => {
      if (y <= top + 1) scroll()
    }),
  )
}
