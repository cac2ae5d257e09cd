import { decimalText } from '@/app/core/common/decimalText'
import { shift, toFixed } from '@/app/ui/format/unitFormatter'
import type { Entered } from '@/app/assets/data/nodeRecords'

const COUNT = '次'
export const NO_VALUE = '--'

/** A half goes up, also below 0. */
export const roundUp = (value: number, digits = 0): number =>
  shift(Math.round(shift(value, digits)), -digits)

type Round = (value: number, digits?: number) => number

/** Counts are whole; other values keep three digits or so. */
function short(value: number, unit: Entered | undefined, round: Round): string {
  if (unit === COUNT) return decimalText(round(value))
  const isWhole = !/[.e]/.test(String(value))
  return decimalText(isWhole ? value : round(value, Math.abs(value) >= 10 ? 1 : 2))
}

/** A live value or a setting with its unit. Switches answer with a word, and broken points with "NaN". */
export function formatParamValue(value: Entered | undefined, unit?: string | null): string {
  const text = String(value ?? '').trim()
  const isNothing = /^-{0,2}$|null|nan/i.test(text) && Number.isNaN(parseFloat(text))
  if (isNothing) return NO_VALUE
  const number = Number(text)
  return Number.isNaN(number) ? text : `${short(number, unit, roundUp)}${unit ?? ''}`
}

/** An indicator without its unit, which stands beside it. */
export function indicatorText(value: Entered | undefined, unit: string): string {
  if (typeof value === 'string' && value.trim() === '') return value
  const number = parseFloat(String(value))
  return Number.isNaN(number) ? NO_VALUE : short(number, unit, toFixed)
}
