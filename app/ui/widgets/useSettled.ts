import { useEffect, useState } from 'react'

/** Two taps of one finger come closer together than this. */
const MOMENT = 400

/** False for a moment after each change. */
export function useSettled(value: unknown): boolean {
  const [settled, settle] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => settle(value), MOMENT)
    return () => clearTimeout(timer)
  }, [value])
  return settled === value
}
