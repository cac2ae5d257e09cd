import type { WorkBill } from '@/app/bills/data/workBill'
import { valueAt, withValue, type BillPlace, type BillValues } from './jobBillKeys'

/** What a user has changed and not saved, by its place. */
export type Edits = Partial<BillValues>

export const withEdits = (bill: WorkBill, edits: Edits): WorkBill =>
  Object.entries(edits).reduce((changed, edit) => withValue(changed, ...edit), bill)

const isTexts = (value: unknown): value is readonly string[] =>
  Array.isArray(value) && value.every(part => typeof part === 'string')

/** The service knows the team as one text, and has nothing where a list is empty here. */
const comparable = (value: unknown) =>
  JSON.stringify((isTexts(value) ? value.join('、') : value) || '')

const isSame = (place: BillPlace, one: WorkBill, other: WorkBill): boolean =>
  comparable(valueAt(one, place)) === comparable(valueAt(other, place))

const placesOf = (edits: Edits) => Object.keys(edits) as BillPlace[]

/** Without those that leave the bill as it is. */
export function realEdits(bill: WorkBill, edits: Edits): Edits {
  const edited = withEdits(bill, edits)
  return only(edits, place => !isSame(place, bill, edited))
}

/** For a save whose answer got lost. */
export const holdsEdits = (bill: WorkBill, edits: Edits): boolean =>
  placesOf(realEdits(bill, edits)).length === 0

/** What stands in the places of these edits. */
export const valuesBefore = (bill: WorkBill, edits: Edits): Edits =>
  Object.fromEntries(placesOf(edits).map(place => [place, valueAt(bill, place)]))

/**
 * The edits that would take away what somebody else has entered since: `before` is what the user saw
 * in their places.
 */
export const clashes = (edits: Edits, before: Edits, now: WorkBill): readonly BillPlace[] =>
  placesOf(realEdits(now, edits)).filter(
    place => comparable(valueAt(now, place)) !== comparable(before[place]),
  )

export const only = (edits: Edits, keep: (place: BillPlace) => boolean): Edits =>
  Object.fromEntries(Object.entries(edits).filter(([place]) => keep(place as BillPlace)))
