import { fillZeroAfterPointWithRound, toFixed } from './unitFormatter'

/** A measured value for display; whole numbers stay without decimals. */
export function formatNumber(
  value: number | string | null | undefined,
  digits = 2,
  padZeros = false,
): string | null {
  if (value === null || value === undefined) return null
  if (!String(value).includes('.')) return String(toFixed(value))
  return padZeros ? fillZeroAfterPointWithRound(value, digits) : String(toFixed(value, digits))
}
