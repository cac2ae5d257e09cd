import type { ValueKind } from './chartTables'

/** A number of the service: maybe as text with "," between the thousands, maybe missing. */
export type Reading = number | string | null | undefined

/** NaN where there is nothing to read. */
export const readNumber = (value: Reading): number => parseFloat(String(value).replace(/,/g, ''))

/** The area that a value is to be divided by, or null where the value stands for itself. */
export const areaFor = (kind: ValueKind, area: Reading): number | null =>
  kind === 'EUI' ? readNumber(area) || null : null

/**
 * Rounds the number as it is stored: 1.005 gives "1.00", for its stored value lies just below.
 * Measured values are rounded as on paper instead, by `toFixed` of `unitFormatter`.
 */
export const roundStored = (value: number, digits: number): string => value.toFixed(digits)

/** 12.04 gives 12, and 12.06 gives 12.1. Adding 0 takes the sign from -0. */
export const oneDecimal = (value: number): number => Number(roundStored(value, 1)) + 0
