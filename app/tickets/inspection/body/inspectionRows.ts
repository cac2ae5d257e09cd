import type { InspectionMainItem, InspectionSubItem } from '@/app/offline/records/ticketRecords'
import { checksOf } from '@/app/tickets/inspection/items/itemRules'

/** A line of the form: a main item or, below it, one of its checks. */
export type FormRow = {
  readonly key: string
  readonly main: number
  readonly item: InspectionMainItem
} & ({ readonly check?: undefined } | { readonly check: InspectionSubItem; readonly index: number })

/** The main items, with the checks of those that are unfolded. */
export const formRows = (
  items: readonly InspectionMainItem[],
  open: ReadonlySet<number>,
): readonly FormRow[] =>
  items.flatMap((item, main): FormRow[] => [
    { key: String(main), main, item },
    ...(open.has(main)
      ? checksOf(item).map((check, index) => ({
          key: `${main}.${index}`,
          main,
          item,
          check,
          index,
        }))
      : []),
  ])

/** The places of the first main items, as many as have this number of checks together. */
export function firstPlaces(
  items: readonly InspectionMainItem[],
  checks: number,
): readonly number[] {
  let found = 0
  const enough = items.findIndex(item => (found += checksOf(item).length) >= checks)
  return [...items.keys()].slice(0, enough < 0 ? undefined : enough + 1)
}
