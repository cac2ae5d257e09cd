import { useCallback, useLayoutEffect, useRef } from 'react'

/** A handler for rows that are drawn once: it stays the same, and does what the newest drawing says. */
export function useSteady<A extends readonly unknown[]>(does: (...given: A) => void) {
  const newest = useRef(does)
  useLayoutEffect(() => {
    newest.current = does
  })
  return useCallback((...given: A) => newest.current(...given), [])
}

const REPEATED = 350

/** For what moves the next row below the finger: the second of two quick taps was not for that. */
export function useSingleTaps<A extends readonly unknown[]>(does: (...given: A) => void) {
  const lastTap = useRef(0)
  return useSteady((...given: A) => {
    const now = Date.now()
    const isRepeated = now - lastTap.current < REPEATED
    lastTap.current = now
    if (!isRepeated) does(...given)
  })
}
