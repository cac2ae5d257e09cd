import { readNumber, roundStored, type Reading } from '@/app/ui/format/chartNumbers'
import type { Analysis } from './analysis'

/** How the badge of a change reads. */
type Change = {
  readonly key: '同比' | '环比'
  readonly text: string
  readonly isGood: boolean
}

/** The changes that a number card shows, each with the number of its own setting. */
const SHOWN_BY = { 同比: ['1', '3'], 环比: ['1', '2'] } as const
const LESS_IS_BETTER = '1'

/** On the year before and on the time before. */
export function changesOf({ cardInfo, basisData, relativeData }: Analysis): Change[] {
  const { advanceType, advanceColor } = cardInfo?.dataConfig ?? {}
  const changes = [
    { key: '同比', change: basisData },
    { key: '环比', change: relativeData },
  ] as const
  return changes
    .filter(({ key }) => (SHOWN_BY[key] as readonly string[]).includes(advanceType ?? ''))
    .map(({ key, change }) => ({
      key,
      text: change ? `${roundStored(change * 100, 2)} %` : '-',
      isGood: Number(change) > 0 !== (advanceColor === LESS_IS_BETTER),
    }))
}

/** The level that a value has reached: 0, 1 or 2; none without a number to compare. */
export function gradeOf(value: Reading, first: Reading, second: Reading): number | undefined {
  const [number, low, high] = [value, first, second].map(readNumber) as [number, number, number]
  if (number <= low) return 0
  if (number >= high) return 2
  return number > low && number < high ? 1 : undefined
}
