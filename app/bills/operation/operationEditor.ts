import { FROM_WORK, type OperationBill } from '@/app/bills/data/billRecords'
import type { Editor } from '@/app/bills/data/billEditor'
import { plainText, type Paper } from '@/app/bills/data/enteredWork'
import type { Editing } from '@/app/bills/shared/useEdits'
import { canBeEdited, NO_SIGNATURES, stageOf, type Stage } from './operationRules'

const SWITCHED = [
  'circuitHierarchyId',
  'circuitName',
  'circuitSerialNumber',
  'operationTask',
  'operationStepList',
] as const

/** What the signatures confirm: everything above them except the remark. */
export const SIGNED = [
  ...SWITCHED,
  'operationType',
  'organization',
  'commander',
  'commandReceiver',
  'commandTime',
] as const

export const operationPaper: Paper<OperationBill, OperationBill> = {
  textAt(bill, place) {
    if (place === 'operationStepList') {
      return JSON.stringify(bill.operationStepList?.map(({ content }) => content.trim()) ?? [])
    }
    // The time at which a new bill was begun differs between two tries to save it.
    const isOpenTime = place === 'commandTime' && bill.id === undefined
    return isOpenTime && bill.ticketType === FROM_WORK ? '' : plainText(bill[place])
  },
  withEdits: (bill, edits) => ({ ...bill, ...edits }),
  together: [SWITCHED],
  signed: { operator: SIGNED, guardian: SIGNED, personInCharge: SIGNED },
}

/** After a change of the steps or the circuit, the bill has to be signed again. */
export const withSignaturesGone = (edits: Partial<OperationBill>): Partial<OperationBill> =>
  SWITCHED.some(place => place in edits) ? { ...edits, ...NO_SIGNATURES } : edits

export type OperationEditing = Editing<OperationBill, OperationBill, 'edit', Stage | 'edit'>

export const operationEditor = (
  mayExecute: boolean,
): Editor<OperationBill, OperationBill, 'edit', Stage | 'edit'> => ({
  paper: operationPaper,
  modeOf(bill, opened) {
    const isWritten = bill.id === undefined || (opened === 'edit' && canBeEdited(bill))
    return isWritten ? 'edit' : stageOf(bill, mayExecute)
  },
  takes: (mode, place) => mode === 'edit' || (mode === 'doing' && place === 'comment'),
  beginsWith: { edit: NO_SIGNATURES },
  asksAbout: 'comment',
})

/** What this phone keeps an unsaved bill under. */
export function draftNameOf(bill: OperationBill): string {
  const { id, commandTicketId, workTicketId, operationType } = bill
  if (id !== undefined) return `operation ${id}`
  const origin =
    commandTicketId === undefined ? `work ${workTicketId}` : `command ${commandTicketId}`
  return `operation for ${origin} ${operationType}`
}
