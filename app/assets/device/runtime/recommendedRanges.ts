/*
 * Holds the recommended currents and times of breaker parts by panel type. A caller first looks up
 * the ranges with `recommendedFor`, then tests a measured value with `isInRange`; an unknown panel
 * gives no ranges to test against.
 */
import type { Entered } from '@/app/assets/data/nodeRecords'

/** Both ends are good. */
export type Range = { readonly label: string; readonly min: number; readonly max: number }
export type Ranges = { readonly current: Range; readonly time: Range }
export type BreakerPart = 'closingCoil' | 'openingCoil' | 'motor'

/**
 * Builds the label from the same numbers that are compared, so they can't drift apart: 0.3, 1 and
 * 'A' give 0.3A-1A.
 */
const range = (min: number, max: number, unit: string): Range => ({
  label: `${min}${unit}-${max}${unit}`,
  min,
  max,
})

/** What the makers of the panels recommend for the breakers in them. */
const TABLE: readonly {
  readonly panelTypes: readonly string[]
  readonly ranges: Readonly<Record<BreakerPart, Ranges>>
}[] = [
  {
    panelTypes: ['KYN中压柜'],
    ranges: {
      closingCoil: { current: range(0.3, 1, 'A'), time: range(40, 70, 'ms') },
      openingCoil: { current: range(0.3, 1, 'A'), time: range(30, 60, 'ms') },
      motor: { current: range(0.2, 0.5, 'A'), time: range(0, 10, 's') },
    },
  },
  {
    panelTypes: ['塔沃 TM12 中压柜', '塔沃 TM24 中压柜'],
    ranges: {
      closingCoil: { current: range(0.5, 1.5, 'A'), time: range(45, 75, 'ms') },
      openingCoil: { current: range(0.5, 1.5, 'A'), time: range(35, 65, 'ms') },
      motor: { current: range(0.3, 0.8, 'A'), time: range(0, 12, 's') },
    },
  },
]

/**
 * Null, undefined and unlisted names find no entry and give undefined.
 */
export const recommendedFor = (panelType: string | null | undefined, part: BreakerPart) =>
  TABLE.find(({ panelTypes }) => panelTypes.some(type => type === panelType))?.ranges[part]

/** A value that is no number, or missing, lies in no range. */
export function isInRange(value: Entered | undefined, { min, max }: Range): boolean {
  // Reads a leading number, so '1' counts as 1. Missing values become NaN, which fails both
  // comparisons.
  const number = parseFloat(String(value))
  return number >= min && number <= max
}
