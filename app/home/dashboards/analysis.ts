import { formatNumberThousands } from '@/app/core/common/miscUtils'
import { readNumber, roundStored, type Reading } from '@/app/ui/format/chartNumbers'

type ReferObject = { readonly uomName?: string | null; readonly uomEnName?: string | null }

type AnalysisSeries = {
  readonly name?: string
  readonly value?: Reading
  readonly uomName?: string
  /** One for each x. */
  readonly data?: readonly Reading[]
}

/** What the service says of a card; any part of it can be missing. */
export type Analysis = {
  readonly cardInfo?: {
    readonly name?: string
    /** One for each series. */
    readonly referObjects?: readonly ReferObject[]
    readonly dataConfig?: {
      /** "3" shows a grade. */
      readonly cardType?: string
      readonly imgList?: readonly { readonly key?: string; readonly thumbUrl?: string }[]
      readonly cardIcon?: { readonly key?: string; readonly color?: string }
      readonly colorReverse?: boolean
      readonly CriticalValue1?: Reading
      readonly CriticalValue2?: Reading
      readonly targetValue?: Reading
      readonly advanceType?: string
      readonly advanceColor?: string
    }
  }
  readonly originalData?: {
    readonly name?: string
    readonly value?: Reading
    readonly uomName?: string
  }
  /** Against the same days of the year before, as a fraction. */
  readonly basisData?: number | null
  /** Against as many days before. */
  readonly relativeData?: number | null
  readonly series?: readonly AnalysisSeries[]
  readonly xAxis?: readonly (string | null)[]
}

/** Null where there is no number. */
export function roundedValue(value: Reading): number | null {
  const number = readNumber(value)
  return Number.isFinite(number) ? Number(roundStored(number, 2)) : null
}

export const valueText = (value: Reading): string => formatNumberThousands(roundedValue(value))

export const unitOf = (object: ReferObject | undefined): string =>
  object?.uomEnName || object?.uomName || ''
