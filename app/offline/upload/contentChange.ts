import { recordsIn } from '@/app/core/common/actions'
import { isRecord, parseJson } from '@/app/core/common/json'
import type { Fields } from '../recordForms'

/** The form of an inspection comes parsed, or as the text of `Content` alone. */
function itemsOf({ InspectionContent, Content }: Fields): readonly Fields[] {
  const form: unknown = InspectionContent ?? parseJson(String(Content ?? ''))
  const first: unknown = Array.isArray(form) ? form[0] : undefined
  return isRecord(first) ? recordsIn(first, 'MainItems') : []
}

const nameOf = ({ Id, Name }: Fields): string => String(Id ?? Name)

/** What the user has entered, however the service writes it. */
const entriesIn = (item?: Fields): string =>
  JSON.stringify(
    recordsIn(item ?? null, 'SubItems').map(({ Result, Comment, ...check }) => [
      String(Result ?? ''),
      Comment || '',
      recordsIn(check, 'Pictures').map(({ PictureId }) => PictureId),
    ]),
  )

/** Whether the order has all that a queued change of its content enters. */
export function holdsContent(ticket: Fields, change: Fields): boolean {
  const held = new Map(itemsOf(ticket).map(item => [nameOf(item), entriesIn(item)]))
  const isSummaryThere = change.summary === undefined || change.summary === ticket.Summary
  return (
    isSummaryThere &&
    recordsIn(change, 'update').every(item => held.get(nameOf(item)) === entriesIn(item))
  )
}

/** Sent after the later change, the earlier one would undo it: they go as one. */
export function joinContent(earlier: Fields, later: Fields): Fields {
  const items = [...recordsIn(earlier, 'update'), ...recordsIn(later, 'update')]
  const update = [...new Map(items.map(item => [nameOf(item), item])).values()]
  return { ...earlier, ...later, update }
}
