import type {
  InspectionContent,
  InspectionMainItem,
  InspectionSubItem,
} from '@/app/offline/records/ticketRecords'
import { holds } from '@/app/core/net/holds'
import { stillDue } from '@/app/core/net/stillDue'
import { checksOf } from './itemRules'

export type CheckEdit = Pick<InspectionSubItem, 'Result' | 'Comment' | 'Pictures'>

/** What the user has entered and not saved, by the places of main item and check: "0.2". */
export type ItemEdits = Readonly<Record<string, CheckEdit>>

export const placeOf = (main: number, check: number): string => `${main}.${check}`

export const mainItemsOf = (form?: InspectionContent): readonly InspectionMainItem[] =>
  form?.[0]?.MainItems ?? []

const edited = new WeakMap<
  CheckEdit,
  { readonly check: InspectionSubItem; readonly news: InspectionSubItem }
>()

/** The same record each time, so that only the row that is typed in is drawn again. */
function editCheck(check: InspectionSubItem, edit: CheckEdit): InspectionSubItem {
  const before = edited.get(edit)
  if (before?.check === check) return before.news
  const news = { ...check, ...edit }
  edited.set(edit, { check, news })
  return news
}

const changedPlaces = (edits: ItemEdits): ReadonlySet<number> =>
  new Set(Object.keys(edits).map(place => Number(place.split('.')[0])))

/** Lays the entries over the form as it was loaded last. */
export function withEdits(
  form: InspectionContent | undefined,
  edits: ItemEdits,
): InspectionContent | undefined {
  const changed = changedPlaces(edits)
  const [first, ...others] = form ?? []
  if (!first || changed.size === 0) return form
  const MainItems = mainItemsOf(form).map((item, main) => {
    if (!changed.has(main)) return item
    const SubItems = checksOf(item).map((check, index) => {
      const edit = edits[placeOf(main, index)]
      return edit ? editCheck(check, edit) : check
    })
    return { ...item, SubItems }
  })
  return [{ ...first, MainItems }, ...others]
}

/** The main items that the service is to get. */
export function changedItems(form: InspectionContent | undefined, edits: ItemEdits) {
  const changed = changedPlaces(edits)
  return mainItemsOf(withEdits(form, edits)).filter((_, main) => changed.has(main))
}

const KINDS = { numbers: ['Result'], pictureKey: 'PictureId' }

function checkAt(form: InspectionContent | undefined, place: string) {
  const [main, check] = place.split('.').map(Number)
  return checksOf(mainItemsOf(form)[main!] ?? {})[check!]
}

/** What users have entered in the check at this place. */
export function entryAt(form: InspectionContent | undefined, place: string): CheckEdit {
  const { Result = '', Comment = '', Pictures = [] } = checkAt(form, place) ?? {}
  return { Result, Comment, Pictures }
}

/** The entries without what others have filled in since the user saw the checks like `seen`. */
export const dueEdits = (
  form: InspectionContent | undefined,
  edits: ItemEdits,
  seen: ItemEdits,
): ItemEdits => stillDue(edits, seen, place => checkAt(form, place), KINDS)

/** Whether the form has all entries already. */
export const holdsEdits = (form: InspectionContent | undefined, edits: ItemEdits): boolean =>
  Object.entries(edits).every(([place, edit]) => holds(checkAt(form, place), edit, KINDS))
