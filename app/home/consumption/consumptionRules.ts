import { recordsIn } from '@/app/core/common/actions'
import { localStr } from '@/app/core/texts/localization'
import { colorAt, type Series } from '@/app/ui/charts/series'
import { readNumber, roundStored, type Reading } from '@/app/ui/format/chartNumbers'
import type { Share } from '../ShareChart'

/** What was used in one month, by purpose, in kWh. */
export type ConsumptionMonth = {
  readonly month?: number | null
  readonly consumptions?:
    readonly { readonly type?: string | null; readonly value?: Reading }[] | null
}

type Purpose = { readonly name: string; readonly months: ReadonlyMap<number, number> }

const rounded = (value: number) => Number(roundStored(value, 2))

/** In the order in which the purposes first come. */
function purposesOf(answer: readonly ConsumptionMonth[]): Purpose[] {
  const purposes = new Map<string, Map<number, number>>()
  for (const answered of answer) {
    const month = answered.month ?? 0
    for (const { type, value } of recordsIn(answered, 'consumptions')) {
      const months = purposes.get(type ?? '') ?? new Map<number, number>()
      purposes.set(type ?? '', months)
      months.set(month, rounded((months.get(month) ?? 0) + (readNumber(value) || 0)))
    }
  }
  return [...purposes].map(([name, months]) => ({ name, months }))
}

export const yearShares = (answer: readonly ConsumptionMonth[]): Share[] =>
  purposesOf(answer).map(({ name, months }) => ({
    name,
    value: [...months.values()].reduce((total, value) => rounded(total + value), 0),
    unit: 'kWh',
  }))

/** A Chinese character is as wide as two Latin letters. */
const widthOf = ({ name }: Series) => name.length + (name.match(/[\u4e00-\u9fa5]/g)?.length ?? 0)

/** A purpose has the same colour as its share. Short names go first, so that the legend fills its rows. */
export const monthSeries = (answer: readonly ConsumptionMonth[]): Series[] =>
  purposesOf(answer)
    .map(({ name, months }, index): Series => ({
      name,
      kind: 'bar',
      color: colorAt(index),
      points: localStr('monthNames').map((x, month) => ({ x, y: months.get(month + 1) ?? null })),
    }))
    .sort((one, other) => widthOf(one) - widthOf(other))
