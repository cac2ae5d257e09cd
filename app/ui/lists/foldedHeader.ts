import type { RefObject } from 'react'
import type { View } from 'react-native'

/**
 * For a list with headers that stick to its top. Folding a section by such a header would leave the user
 * in the middle of the next section, so the list scrolls back to the folded one.
 */
export function showFolded(list: RefObject<View | null>, header: View | null, scroll: () => void) {
  list.current?.measureInWindow((_x, top) =>
    header?.measureInWindow((_left, y) => {
      if (y <= top + 1) scroll()
    }),
  )
}
