import { formatNumberThousands } from '@/app/core/common/miscUtils'
import { localStr } from '@/app/core/texts/localization'
import { areaFor, oneDecimal, readNumber, roundStored, type Reading } from './chartNumbers'
import type { ValueKind } from './chartTables'
import { NO_UNIT, Units, type UnitRecord } from './unitTable'

const suffixes = [
  [1e18, 'E'],
  [1e15, 'P'],
  [1e12, 'T'],
  [1e9, 'G'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const

/** 1234 with one decimal gives "1.2K". Negative numbers are never abbreviated. */
export function nFormatter(number: number, digits: number): string {
  const [size, suffix] = suffixes.find(([least]) => number >= least) ?? [1, '']
  const text = roundStored(number / size, digits)
  return (text.includes('.') ? text.replace(/\.?0+$/, '') : text) + suffix
}

const signOf = (value: number) => (value < 0 ? '-' : '')

/** The label of a chart's point; NaN for a value that is no number. */
export function dataLabelFormatter({ value }: { readonly value?: Reading }): string | number {
  if (value === null || value === undefined || value === '') return ''
  const number = Number(value)
  if (Number.isNaN(number)) return NaN
  return signOf(number) + formatNumberThousands(roundStored(Math.abs(number), 2))
}

export const dataDispose = (value: number): string => signOf(value) + oneDecimal(Math.abs(value))

/** The text of an analysis value, or null without a value, or without the area that it needs. */
export function disposeValue(
  value: Reading,
  kind: ValueKind,
  area?: Reading,
): string | number | null {
  const number = readNumber(value)
  if (value === null || value === undefined || Number.isNaN(number)) return null
  // Too large or too small to write out.
  if (String(value).includes('e')) return value
  if (kind === 'Cost') return formatNumberThousands(roundStored(number, 0))
  if (kind !== 'EUI') return formatNumberThousands(number)
  const size = areaFor(kind, area)
  return size === null ? null : formatNumberThousands(oneDecimal(number / size))
}

type Series = { readonly UomCode?: string | null }

/** The unit of a series; some records hold the text "null" in place of nothing. */
export function UomDispose({ UomCode }: Series, kind: ValueKind): string | undefined {
  if (!UomCode || UomCode === 'null') return undefined
  return kind === 'EUI' ? `${UomCode}/m²` : UomCode
}

type Uom = Pick<UnitRecord, 'Code' | 'Comment'> & Partial<UnitRecord>

export function getUomById(id: number | string): Uom | null {
  if (Number(id) === NO_UNIT) return { Code: '', Comment: localStr('app_no_unit') }
  return Units.find(unit => unit.Id === Number(id)) ?? null
}
