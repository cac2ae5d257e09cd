import type { Reading } from './chartNumbers'

const ENVIRONMENT_UNITS = { temperature: '℃', humidity: '%', dust: 'mg/m³' } as const
type EnvironmentKind = keyof typeof ENVIRONMENT_UNITS

/** The unit of an environment reading. */
export const get = (kind: EnvironmentKind): string => ENVIRONMENT_UNITS[kind]

/** A reading with its unit, or the invitation to fill it in. */
export const combineUnit = (value: Reading, kind: EnvironmentKind): string =>
  value === null || value === undefined ? '请填写' : `${value}${get(kind)}`

/** Moves the point of the decimal text, so that 1.005 is 100.5 and not 100.49999999999999. */
export function shift(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e')
  return Number(`${digits}e${Number(exponent) + places}`)
}

/** Rounds as one does on paper: a half goes away from zero. */
export function toFixed(value: Reading, digits = 0): number {
  const number = Number(value)
  const rounded = shift(Math.round(shift(Math.abs(number), digits)), -digits)
  return number < 0 && rounded > 0 ? -rounded : rounded
}

/** The rounded value with exactly that many decimals. */
export const fillZeroAfterPointWithRound = (value: Reading, digits = 0): string =>
  toFixed(value, digits).toFixed(digits)

export function getPercentageFormatValue(ratio: number | null | undefined): string {
  if (ratio === null || ratio === undefined) return '-%'
  return `${toFixed(100 * ratio, 2)}%`
}
