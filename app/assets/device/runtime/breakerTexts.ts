import type { Entered } from '@/app/assets/data/nodeRecords'
import type { Measured } from '@/app/assets/data/slices/deviceBreakerHealth'
import { fillZeroAfterPointWithRound } from '@/app/ui/format/unitFormatter'

/** With three digits or so; what is no number stays as it came. */
export function measuredText({ value, unit }: Measured = {}): string {
  if (value === undefined || value === null) return ''
  const number = parseFloat(String(value))
  const text = Number.isNaN(number)
    ? value
    : fillZeroAfterPointWithRound(number, number < 10 ? 2 : 1)
  return `${text}${unit ?? ''}`
}

const POOR = 60

/** An index of 0 to 100; without one the part counts as worn out. */
export function healthOf(index: Entered | undefined) {
  const number = Number(index ?? 0)
  const value = Math.min(100, number || 0)
  const text = Number.isNaN(number) ? String(index) : fillZeroAfterPointWithRound(value)
  return { share: value / 100, text, isPoor: value < POOR }
}
