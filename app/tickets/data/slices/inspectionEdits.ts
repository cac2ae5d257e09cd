/*
 * Applies edits to the inspection inside a work order without mutating it, and notes which main
 * items were touched. editRemark finds the sub-item and changes it, while editMainItem rebuilds
 * the path around the edited item and records its index.
 */
import type { RemarkChange } from '@/app/tickets/data/actions/workOrderActions'
import type {
  InspectionMainItem,
  InspectionSubItem,
  ServerTicket,
} from '@/app/tickets/data/ticketRecords'
import { changePictures, INSPECTION_PICTURES } from './pictureEntries'

type Inspection = {
  readonly data: ServerTicket | null
  /** The places of the main items that were edited since the last save. */
  readonly recordIndex?: readonly number[] | null
}

const replaced = <T>(list: readonly T[], index: number, entry: T) =>
  list.map((other, at) => (at === index ? entry : other))

/** The state stays as it is when there is no such item. */
export function editMainItem<S extends Inspection>(
  state: S,
  index: number,
  edit: (item: InspectionMainItem) => InspectionMainItem | undefined,
): S {
  // Edits reach the first content alone; any others are carried over unchanged.
  const [content, ...others] = state.data?.InspectionContent ?? []
  const items = content?.MainItems ?? []
  const edited = items[index] && edit(items[index])
  if (!edited) return state
  const MainItems = replaced(items, index, edited)
  // The set keeps each index once: editing item 2 when [0, 2] is recorded leaves [0, 2]. A null
  // record starts an empty set.
  return {
    ...state,
    data: { ...state.data, InspectionContent: [{ ...content, MainItems }, ...others] },
    recordIndex: [...new Set(state.recordIndex).add(index)],
  }
}

function changeSubItem(
  subItem: InspectionSubItem,
  change: RemarkChange,
  time: number,
): InspectionSubItem {
  switch (change.type) {
    case 'content':
      return { ...subItem, Comment: change.value }
    case 'reset':
      // The sub-item given with the change replaces the held one whole, pictures included.
      return change.value
    case 'submit':
      // Nothing in the sub-item changes, yet editRemark still records its main item as edited.
      return subItem
    case 'image': {
      const pictures = subItem.Pictures ?? []
      return {
        ...subItem,
        Pictures: changePictures(INSPECTION_PICTURES, pictures, change, time),
      }
    }
  }
}

export const editRemark = <S extends Inspection>(state: S, change: RemarkChange, time: number) =>
  editMainItem(state, change.mainIndex, item => {
    const { subIndex } = change
    const subItems = item.SubItems ?? []
    const held = subItems[subIndex]
    // Undefined makes editMainItem return the state as it was, so a missing sub-item records
    // nothing.
    if (!held) return undefined
    return { ...item, SubItems: replaced(subItems, subIndex, changeSubItem(held, change, time)) }
  })
