import { createContext, use } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

const NONE = { top: 0, right: 0, bottom: 0, left: 0 }

/** How much of the window notches, rounded corners and the system's bars take at each edge. */
export const useEdges = () => use(SafeAreaInsetsContext) ?? NONE

/** Whether what is drawn here stands above a bar, which keeps clear of the lower edge for it. */
export const AboveBar = createContext(false)

/** The room that a list leaves below its last row, so that it can be scrolled clear of the edge. */
export function useRoomBelow(): number {
  const { bottom } = useEdges()
  return use(AboveBar) ? 0 : bottom
}

/** For a bar: its colour reaches the sides of the window, which its screen keeps clear of. */
export function useReach() {
  const { left, right } = useEdges()
  return { marginLeft: -left, marginRight: -right, paddingLeft: left, paddingRight: right }
}
