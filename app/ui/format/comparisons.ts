import { decimalText } from '@/app/core/common/decimalText'
import { formatNumberThousands } from '@/app/core/common/miscUtils'
import { areaFor, oneDecimal, readNumber, roundStored, type Reading } from './chartNumbers'
import type { ValueKind } from './chartTables'
import { toFixed } from './unitFormatter'

/** Measured against the base's size, so that a rise from a negative base is a rise too. */
const percentOf = (difference: number, base: number) => (difference / Math.abs(base)) * 100

type AnalysisValue = {
  readonly Value?: number | null
  readonly LastPeriodValue?: number | null
  readonly LastYearValue?: number | null
}

type Badge = {
  readonly status: boolean
  readonly value: string
  readonly dataValue: string | number
}

function badgeFor(value: number, before: number | null | undefined): Badge {
  // Null counts as 0; a missing value gives NaN, which is no rise.
  const rise = value - Number(before)
  const status = rise > 0
  if (!before || Number.isNaN(value)) return { status, value: '-%', dataValue: '-' }
  const plus = status ? '+' : ''
  return {
    status,
    value: `${plus}${oneDecimal(percentOf(rise, before))}%`,
    dataValue: status ? `+${oneDecimal(rise)}` : oneDecimal(rise),
  }
}

/** How a value compares with last year, then with the last period; nothing if it is not wanted. */
export function AdvanceType1Setting(
  record: AnalysisValue,
  setting: { readonly Yoy?: unknown } | null | undefined,
  kind: ValueKind,
  area?: Reading,
): readonly Badge[] | undefined {
  if (!setting?.Yoy) return undefined
  const size = areaFor(kind, area) ?? 1
  const share = (value: number | null | undefined) => value && value / size
  const value = share(record.Value) ?? NaN
  const { LastYearValue, LastPeriodValue } = record
  return [LastYearValue, LastPeriodValue].map(before => badgeFor(value, share(before)))
}

type Target = {
  readonly Value?: Reading
  /** "1" shows the difference, "2" its share of the target. */
  readonly Show?: string
}

type TargetBar = {
  readonly colorStatus: boolean | null
  readonly widthStatus: number
  readonly diffNumber: string | null
  readonly moreThan100Color: boolean | null
}

const emptyBar: TargetBar = {
  colorStatus: null,
  widthStatus: 0,
  diffNumber: null,
  moreThan100Color: null,
}

const decimalsOf = (value: number) => decimalText(value).split('.')[1]?.length ?? 0

/** Without the noise of binary fractions: 0.3 less 0.1 is 0.2. */
const subtract = (a: number, b: number) =>
  Number(roundStored(a - b, Math.max(decimalsOf(a), decimalsOf(b))))

function differenceText(difference: number, goal: number, show: string | undefined) {
  const plus = difference > 0 ? '+' : ''
  if (show === '1') return plus + formatNumberThousands(difference)
  if (show !== '2') return null
  if (goal === 0) return '-'
  return `${plus}${formatNumberThousands(toFixed(percentOf(difference, goal), 2))}%`
}

/** A bar of a value against its target; the full width stands for 120 % of the target. */
export function AdvanceType2Setting(
  value: Reading,
  target: Target | null | undefined,
  width: number,
  kind: ValueKind,
  area?: Reading,
): TargetBar {
  if (!target) return emptyBar
  const [given, goal] = [readNumber(value), readNumber(target.Value)]
  if (Number.isNaN(given) || Number.isNaN(goal)) return { ...emptyBar, diffNumber: '-' }

  const size = areaFor(kind, area)
  const reached = size === null ? given : oneDecimal(given / size)
  const difference = subtract(reached, goal)
  const widthStatus = reached > 0 ? (width * reached) / (1.2 * goal) : 0
  return {
    colorStatus: difference > 0,
    widthStatus,
    diffNumber: differenceText(difference, goal, target.Show),
    moreThan100Color: widthStatus > (width * 5) / 6,
  }
}

type Benchmark = { readonly Value1?: Reading; readonly Value2?: Reading }

/** In which of three bands a value lies: below both bounds, between them, or above. */
export function AdvanceType3Setting(
  value: Reading,
  benchmark: Benchmark | null | undefined,
  kind: ValueKind,
  area?: Reading,
) {
  if (!benchmark) return undefined
  const reached = readNumber(value) / (areaFor(kind, area) ?? 1)
  const [lower, upper] = [readNumber(benchmark.Value1), readNumber(benchmark.Value2)]
  const canCompare = ![reached, lower, upper].some(Number.isNaN)
  const isLow = reached < lower
  return {
    BenchmarkColor1: canCompare && isLow,
    BenchmarkColor2: canCompare && !isLow && reached < upper,
    BenchmarkColor3: canCompare && !isLow && reached >= upper,
  }
}
