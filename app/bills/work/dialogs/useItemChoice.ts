/*
 * Builds, for an item that is chosen out of a list, the request that BillChoice draws: its
 * entries, the source they load from, and what a pick or a typed text changes in the bill. The
 * state of the bill decides which lists are asked for: substations and rooms while it is edited,
 * persons once work is ordered or its charge changes. Picks come back as an index into the list
 * that was shown.
 */
import {
  getSubstationList,
  loadPersonData,
  loadSubstationAsset,
  type BillPerson,
} from '@/app/bills/data/billLists'
import type { WorkBill } from '@/app/bills/data/workBill'
import type { ChoiceRequest } from '@/app/bills/shared/BillChoice'
import { workersOf } from '@/app/bills/shared/persons'
import { useListFor } from '@/app/bills/shared/useListFor'
import { useAnswer } from '@/app/core/common/useAnswer'
import { jobBillKeys, type ItemKey } from '../jobBillKeys'
import type { JobBillState } from '../jobBillStates'
import type { Edits } from '../workEdits'
import { placeEdits, substationEdits } from '../workPlaces'

const PASSED = { title: '合格', value: 2 }
const FAILED = { title: '不合格', value: 1 }
const RESULTS = [PASSED, FAILED]

/**
 * Empty teams fall out, since flatMap adds nothing for [], and the Set keeps the first of equal
 * names: 'A', '', 'A', 'B' gives 'A', 'B'.
 */
const teamsOf = (persons: readonly BillPerson[] = []): readonly string[] => [
  ...new Set(persons.flatMap(({ workerTeam }) => workerTeam || [])),
]

/** What there is to choose from for the items that take one out of a list. */
export function useItemChoice(bill: WorkBill, state: JobBillState, onEdit: (edits: Edits) => void) {
  const isIssued = state === 'EDIT'
  const isOrdered = state === 'ORDER_DOING' || state === 'DUTY_CHANGING'
  const { acceptSubstationHierarchyId: place } = bill
  const substations = useAnswer(isIssued ? getSubstationList : null)
  const rooms = useListFor(loadSubstationAsset, isIssued ? place : undefined)
  const persons = useListFor(loadPersonData, isOrdered ? place : undefined)
  const workers = workersOf(persons.data)

  const names = (key: ItemKey, title: string, items: readonly string[]): ChoiceRequest => {
    // Takes a picked and a typed name alike, so a name that is not in the list can be entered too.
    const keep = (name?: string) => onEdit({ [jobBillKeys[key]]: name })
    return {
      title,
      items,
      source: persons,
      onPick: index => keep(items[index]),
      onType: keep,
    }
  }

  // Undefined tells ItemDialog to go on to its other dialogs.
  const choiceOf = (key: ItemKey): ChoiceRequest | undefined => {
    switch (key) {
      case 'BDS': {
        const { data = [] } = substations
        return {
          title: '选择变电所',
          items: data,
          source: substations,
          onPick: index => onEdit(substationEdits(bill, data[index]!)),
        }
      }
      case 'GZDD': {
        const { data = [] } = rooms
        return {
          title: '选择工作地点',
          items: data,
          source: rooms,
          // A pick brings name and id, a typed place its name alone.
          onPick: index => onEdit(placeEdits(bill, data[index]!.name, data[index]!.id)),
          onType: name => onEdit(placeEdits(bill, name)),
        }
      }
      case 'JX_RESULT':
        return {
          title: '选择检修和试验结果',
          items: RESULTS,
          onPick: index => onEdit({ executionResult: RESULTS[index]!.value }),
        }
      case 'GZFZR':
        return names(key, '选择工作负责人', workers)
      case 'BZ':
        return names(key, '选择班组', teamsOf(persons.data))
      case 'BD_OLD':
        return names(key, '选择原工作负责人', workers)
      case 'BD_NOW':
        return names(key, '选择变更后工作负责人', workers)
      default:
        return undefined
    }
  }
  // The circuit and crew dialogs read these two lists as well, so they are handed out and not
  // loaded a second time.
  return { choiceOf, rooms, persons }
}
