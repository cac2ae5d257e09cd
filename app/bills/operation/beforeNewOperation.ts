import { loadUnbindAssets } from '@/app/bills/data/billLists'
import { POWER_ON, type OperationBill } from '@/app/bills/data/billRecords'
import {
  commandBills,
  findBill,
  findOwn,
  operationBills,
  workBills,
} from '@/app/bills/data/changeBill'
import type { Before } from '@/app/bills/data/createBill'
import { sameId, type Id } from '@/app/core/common/id'

type IsOwn = (bill: OperationBill) => boolean

async function lookAtCommand(draft: OperationBill, commandTicketId: Id, isOwn: IsOwn) {
  const command = await findBill(commandBills, commandTicketId)
  const isSame =
    sameId(command?.circuitHierarchyId, draft.circuitHierarchyId) &&
    command?.operationType === draft.operationType
  return {
    made: await findOwn(operationBills, [command?.operationTicketId], isOwn),
    isDue: isSame && command?.operationTicketId === undefined,
  }
}

async function lookAtWork(draft: OperationBill, workTicketId: Id, isOwn: IsOwn) {
  const { circuitHierarchyId, operationType } = draft
  const work = await findBill(workBills, workTicketId)
  const alike = (work?.workTicketOperationList ?? []).filter(
    made => made.operationType === operationType,
  )
  const ids = alike.map(({ id }) => id)
  const [made, free] = await Promise.all([
    findOwn(operationBills, ids, isOwn),
    loadUnbindAssets(workTicketId),
  ])
  const circuits = free[operationType === POWER_ON ? 'powerUp' : 'powerDown']
  return {
    made,
    isDue: circuits.some(({ hierarchyId }) => sameId(hierarchyId, circuitHierarchyId)),
  }
}

/** Asks the bill that the new one is made from: it names the bills that follow from it. */
export const beforeNewOperation =
  (draft: OperationBill, isOwn: IsOwn) => async (): Promise<Before<OperationBill>> => {
    const { commandTicketId, workTicketId } = draft
    if (commandTicketId !== undefined) return lookAtCommand(draft, commandTicketId, isOwn)
    return workTicketId === undefined ? { isDue: true } : lookAtWork(draft, workTicketId, isOwn)
  }
