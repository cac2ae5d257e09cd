import type { Editor } from '@/app/bills/data/billEditor'
import type { CommandBill } from '@/app/bills/data/billRecords'
import { plainText, type Paper } from '@/app/bills/data/enteredWork'
import { membersOf, type WorkBill } from '@/app/bills/data/workBill'
import type { Editing } from '@/app/bills/shared/useEdits'
import { circuitText } from '@/app/bills/widgets/circuitText'
import type { BillPermissions } from '@/app/core/session/billPermissions'
import { valueAt, type BillValues } from './jobBillKeys'
import { isOpenState, stateOf, type JobBillState, type OpenState } from './jobBillStates'
import { stepsOf, stepText } from './safetyMeasures'
import { withEdits, type Edits } from './workEdits'

const STEPS = 'safetyMeasure.safetyMeasureItems'
const ISSUER = 'safetyMeasure.safetyWorkUserSign'
/** What the steps are made for. */
const PLACES = [
  'acceptSubstationHierarchyId',
  'acceptSubstationHierarchyName',
  'workPlaceId',
  'workPlaceName',
  'circuitHierarchyId',
  'circuitHierarchyName',
] as const

/** The issuer's part, which everybody signs who takes the bill further. */
export const ISSUED = [
  ...PLACES,
  STEPS,
  'workContent',
  'planStartTime',
  'planEndTime',
  ISSUER,
] as const

export const workPaper: Paper<WorkBill, BillValues> = {
  textAt(bill, place) {
    switch (place) {
      case STEPS:
        return JSON.stringify(stepsOf(bill).map(step => [step.stepGroup, stepText(step, 0)]))
      case 'circuitHierarchyName':
        return plainText(bill.circuitHierarchyName?.map(circuitText))
      case '2.key1':
        return plainText(membersOf(valueAt(bill, place)))
      // The service enters this time itself.
      case 'completeTime':
        return ''
      default:
        return plainText(valueAt(bill, place))
    }
  },
  withEdits,
  together: [ISSUED],
  signed: {
    '7.key2': ['7.key1'],
    '7.key3': ['7.key1'],
    '8.key4': ['8.key1', '8.key2', '8.key3'],
    '9.key2': ['9.key1'],
    '9.key3': ['9.key1'],
    '10.key2': ['10.key1', '10.key4', '10.key5'],
    '10.key3': ['10.key1', '10.key4', '10.key5'],
    '10.key6': ['10.key1', '10.key4', '10.key5'],
    completeWorkUserSign: ['executionResult'],
  },
}

/** The issuer's signature confirms the steps and the place: after a change it is due again. */
export const withSignatureGone = (edits: Edits): Edits =>
  [...PLACES, STEPS].some(place => place in edits) ? { ...edits, [ISSUER]: '' } : edits

export type WorkEditing = Editing<WorkBill, BillValues, OpenState, JobBillState>

export const workEditor = (
  rights: BillPermissions['job'],
): Editor<WorkBill, BillValues, OpenState, JobBillState> => ({
  paper: workPaper,
  modeOf: (bill, opened) => stateOf(bill, rights, opened),
  takes: isOpenState,
  // For a change of the person in charge: a new name, and new signatures.
  beginsWith: { DUTY_CHANGING: { '8.key1': '', '8.key2': '', '8.key3': '', '8.key4': '' } },
})

/** What this phone keeps an unsaved bill under; a new one belongs to its order as it is. */
export function draftNameOf({ id, commandTicketId }: WorkBill, order: CommandBill = {}): string {
  if (id !== undefined) return `work ${id}`
  return `work for command ${commandTicketId} ${order.circuitHierarchyId} ${order.operationType}`
}
