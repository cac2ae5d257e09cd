/*
 * Works out which values of a bill change along with its work place or its substation. Neither
 * function touches the bill: each returns edits, to be laid over it with `withEdits`.
 */
import type { WorkBill } from '@/app/bills/data/workBill'
import { sameId, type Id } from '@/app/core/common/id'
import { WITHOUT_CIRCUITS_AND_STEPS } from './safetyMeasures'
import type { Edits } from './workEdits'

type Place = { readonly id: Id; readonly name: string }

/** Another place has other circuits. A typed one has no number, and matches no room. */
export function placeEdits(bill: WorkBill, name: string, id: Id = ''): Edits {
  // The names are compared only when both places have an id, so typing the current room's name
  // still clears its steps.
  const isSamePlace = id !== '' && Boolean(bill.workPlaceId) && name === bill.workPlaceName
  return {
    ...(!isSamePlace && WITHOUT_CIRCUITS_AND_STEPS),
    workPlaceName: name,
    workPlaceId: id,
  }
}

export function substationEdits(bill: WorkBill, { id, name }: Place): Edits {
  // For the same substation, the place, circuits and steps stay out of the edits and so keep their
  // values.
  const isSameSubstation = sameId(id, bill.acceptSubstationHierarchyId)
  return {
    ...(!isSameSubstation && { ...placeEdits(bill, ''), ...WITHOUT_CIRCUITS_AND_STEPS }),
    acceptSubstationHierarchyId: id,
    acceptSubstationHierarchyName: name,
  }
}
