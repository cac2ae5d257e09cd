import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { askList } from '@/app/core/net/askService'
import { endOf, type Period } from './period'

/** A value of the tag, or null where it has none; the time is in seconds. */
export type HistoryPoint = { readonly time: number; readonly value: number | null }

/** How the service calls the steps. */
const CODE = { hours: 0, day: 1, week: 2, month: 5, year: 3 } as const

const TAG = 1

export async function askHistory(
  tagId: number,
  period: Period,
  customerId?: Id,
): Promise<readonly HistoryPoint[]> {
  const [series] = await askList<{ readonly values?: readonly HistoryPoint[] | null }>(
    'tagHistory',
    {
      customerId,
      tags: [{ tagId, tagType: TAG }],
      startTime: period.start.unix(),
      endTime: endOf(period).unix(),
      step: CODE[period.step],
    },
  )
  return recordsIn(series, 'values')
}
