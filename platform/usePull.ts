import { useEffect, useState } from 'react'

/** How long a pull may take to start its load. */
const PATIENCE = 300

/**
 * Shows the wheel when the user pulls, and not when a list loads by itself: on an iPhone the wheel moves
 * the rows down, even while somebody types.
 */
export function usePull(isLoading: boolean, onRefresh?: () => void) {
  const [isPulled, setPulled] = useState(false)
  useEffect(() => {
    if (!isPulled || isLoading) return
    // The load is over, or the pull has started none.
    const timer = setTimeout(() => setPulled(false), PATIENCE)
    return () => clearTimeout(timer)
  }, [isPulled, isLoading])
  return {
    refreshing: isPulled,
    onRefresh() {
      setPulled(true)
      if (!isLoading) onRefresh?.()
    },
  }
}
