import { formatNumberThousands } from '@/app/core/common/miscUtils'
import { readNumber, roundStored, type Reading } from '@/app/ui/format/chartNumbers'

type ReferObject = { readonly uomName?: string | null; readonly uomEnName?: string | null }

type AnalysisSeries = {
  readonly name?: string | null
  readonly value?: Reading
  readonly uomName?: string | null
  /** One for each x. */
  readonly data?: readonly Reading[] | null
}
type Picture = { readonly key?: string | null; readonly thumbUrl?: string | null }

/** What the service says of a card; any part of it can be missing. */
export type Analysis = {
  readonly cardInfo?: null | {
    readonly name?: string | null
    /** One for each series. */
    readonly referObjects?: readonly (ReferObject | null)[] | null
    readonly dataConfig?: null | {
      /** "3" shows a grade. */
      readonly cardType?: string | null
      readonly imgList?: readonly (Picture | null)[] | null
      readonly cardIcon?: { readonly key?: string; readonly color?: string } | null
      readonly colorReverse?: boolean | null
      readonly CriticalValue1?: Reading
      readonly CriticalValue2?: Reading
      readonly targetValue?: Reading
      readonly advanceType?: string | null
      readonly advanceColor?: string | null
    }
  }
  readonly originalData?: null | {
    readonly name?: string | null
    readonly value?: Reading
    readonly uomName?: string | null
  }
  /** Against the same days of the year before, as a fraction. */
  readonly basisData?: number | null
  /** Against as many days before. */
  readonly relativeData?: number | null
  readonly series?: readonly (AnalysisSeries | null)[] | null
  /** Times, as texts or in epoch milliseconds. */
  readonly xAxis?: readonly (string | number | null)[] | null
}

/** Null where there is no number. */
export function roundedValue(value: Reading): number | null {
  const number = readNumber(value)
  return Number.isFinite(number) ? Number(roundStored(number, 2)) : null
}

export const valueText = (value: Reading): string => formatNumberThousands(roundedValue(value))

export const unitOf = (object: ReferObject | null | undefined): string =>
  object?.uomEnName || object?.uomName || ''
