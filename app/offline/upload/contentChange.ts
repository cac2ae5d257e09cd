import { listIn, recordsIn } from '@/app/core/common/actions'
import { isRecord, parseJson } from '@/app/core/common/json'
import { holds } from '@/app/core/net/holds'
import type { Fields } from '../recordForms'

/** The form of an inspection comes parsed, or as the text of `Content` alone. */
function itemsOf({ InspectionContent, Content }: Fields): readonly Fields[] {
  const form: unknown = InspectionContent ?? parseJson(String(Content ?? ''))
  const first: unknown = Array.isArray(form) ? form[0] : undefined
  return isRecord(first) ? recordsIn(first, 'MainItems') : []
}

const nameOf = ({ Id, Name }: Fields): string => String(Id ?? Name)
const byName = (items: readonly Fields[]) => new Map(items.map(item => [nameOf(item), item]))
const checksOf = (item: Fields) => recordsIn(item, 'SubItems')

/** Names a check in a queued change: the main item, and the check's place in it. */
export const checkName = (item: object, place: number): string =>
  `${nameOf(item as Fields)}.${place}`

/** The checks that a change enters. Earlier versions of the app named none, and sent all that they knew. */
const enteredIn = (change: Fields): readonly string[] =>
  change.entered
    ? (listIn(change, 'entered') as readonly string[])
    : recordsIn(change, 'update').flatMap(item =>
        checksOf(item).map((_, place) => checkName(item, place)),
      )

/** Lays the entered checks of a main item over the same item as others know it. */
const layChecks = (item: Fields, entered: readonly string[], below?: Fields): Fields =>
  below
    ? {
        ...below,
        SubItems: checksOf(below).map((check, place) => {
          const own = checksOf(item)[place]
          return entered.includes(checkName(item, place)) ? { ...check, ...own } : check
        }),
      }
    : item

/**
 * A main item travels whole. Of its checks, only those that the user has entered come from this phone:
 * the others may have been filled in elsewhere since.
 */
export function onNewest(change: Fields, ticket: Fields): Fields {
  if (!change.entered) return change
  const newest = byName(itemsOf(ticket))
  const update = recordsIn(change, 'update').map(item =>
    layChecks(item, enteredIn(change), newest.get(nameOf(item))),
  )
  return { ...change, update }
}

const KINDS = { numbers: ['Result'], pictureKey: 'PictureId' }

/** Whether the order has all that a queued change of its content enters. */
export function holdsContent(ticket: Fields, change: Fields): boolean {
  const held = byName(itemsOf(ticket))
  const isSummaryThere = change.summary === undefined || holds(ticket.Summary, change.summary)
  return (
    isSummaryThere &&
    recordsIn(change, 'update').every(item => holds(held.get(nameOf(item)), item, KINDS))
  )
}

/** Sent after the later change, the earlier one would undo it: they go as one. */
export function joinContent(earlier: Fields, later: Fields): Fields {
  const items = byName(recordsIn(earlier, 'update'))
  const entered = enteredIn(later)
  for (const item of recordsIn(later, 'update'))
    items.set(nameOf(item), layChecks(item, entered, items.get(nameOf(item))))
  const names = [...new Set([...enteredIn(earlier), ...entered])]
  const joined = { ...earlier, ...later, update: [...items.values()] }
  return earlier.entered || later.entered ? { ...joined, entered: names } : joined
}
