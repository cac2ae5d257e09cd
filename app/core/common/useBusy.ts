import { useCallback, useRef, useState } from 'react'

/**
 * One piece of work at a time: what is asked for while it runs is left out. `running` names it, for
 * the button that has begun it.
 */
export function useBusy<Name extends string>() {
  const isBusy = useRef(false)
  const [running, setRunning] = useState<Name | null>(null)
  const run = useCallback(async (name: Name, work: () => Promise<unknown>): Promise<void> => {
    if (isBusy.current) return
    isBusy.current = true
    setRunning(name)
    await work().finally(() => {
      isBusy.current = false
      setRunning(null)
    })
  }, [])
  return { running, run }
}
