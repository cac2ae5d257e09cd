import { useEffect, useState } from 'react'

/** How long a pull may take to start its load. */
const PATIENCE = 300

/**
 * The wheel shows for a pull of the user, and not for a list that loads by itself: on an iPhone it
 * moves the rows down, also under somebody who types.
 */
export function usePull(isLoading: boolean, onRefresh?: () => void) {
  const [isPulled, setPulled] = useState(false)
  useEffect(() => {
    if (!isPulled || isLoading) return
    // Over, or a pull that has started no load.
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
