import { useEffect, useEffectEvent, useRef } from 'react'

/** Reports once what a screen is about, as soon as it is there: not when it is loaded or drawn again. */
export function useFirstSight<T>(seen: T | undefined, report: (seen: T) => void): void {
  const isReported = useRef(false)
  const tell = useEffectEvent(report)
  useEffect(() => {
    if (seen === undefined || isReported.current) return
    isReported.current = true
    tell(seen)
  }, [seen])
}
