import { formatNumberThousands } from '@/app/core/common/miscUtils'
import { readNumber, roundStored, type Reading } from '@/app/ui/format/chartNumbers'

type ReferObject = { readonly uomName?: string | null; readonly uomEnName?: string | null }

type AnalysisSeries = {
  readonly name?: string
  readonly value?: Reading
  readonly uomName?: string
  /** One for each x. */
  readonly data?: readonly Reading[] | null
}

/** What the service says of a card; any part of it can be missing. */
export type Analysis = {
  readonly cardInfo?: null | {
    readonly name?: string
    /** One for each series. */
    readonly referObjects?: readonly ReferObject[] | null
    readonly dataConfig?: null | {
      /** "3" shows a grade. */
      readonly cardType?: string
      readonly imgList?: readonly { readonly key?: string; readonly thumbUrl?: string }[] | null
      readonly cardIcon?: { readonly key?: string; readonly color?: string }
      readonly colorReverse?: boolean
      readonly CriticalValue1?: Reading
      readonly CriticalValue2?: Reading
      readonly targetValue?: Reading
      readonly advanceType?: string
      readonly advanceColor?: string
    }
  }
  readonly originalData?: null | {
    readonly name?: string
    readonly value?: Reading
    readonly uomName?: string
  }
  /** Against the same days of the year before, as a fraction. */
  readonly basisData?: number | null
  /** Against as many days before. */
  readonly relativeData?: number | null
  readonly series?: readonly AnalysisSeries[] | null
  readonly xAxis?: readonly (string | null)[] | null
}

/** Null where there is no number. */
export function roundedValue(value: Reading): number | null {
  const number = readNumber(value)
  return Number.isFinite(number) ? Number(roundStored(number, 2)) : null
}

export const valueText = (value: Reading): string => formatNumberThousands(roundedValue(value))

export const unitOf = (object: ReferObject | undefined): string =>
  object?.uomEnName || object?.uomName || ''
