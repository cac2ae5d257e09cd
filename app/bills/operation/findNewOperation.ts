import type { OperationBill } from '@/app/bills/data/billRecords'
import { commandBills, findBill, operationBills, workBills } from '@/app/bills/data/changeBill'
import { sameId, type Id } from '@/app/core/common/id'

async function idOfNew(draft: OperationBill): Promise<Id | undefined> {
  const { commandTicketId, workTicketId, circuitHierarchyId, operationType } = draft
  if (commandTicketId !== undefined) {
    return (await findBill(commandBills, commandTicketId))?.operationTicketId
  }
  if (workTicketId === undefined) return undefined
  const work = await findBill(workBills, workTicketId)
  return work?.workTicketOperationList?.find(
    made =>
      sameId(made.circuitHierarchyId, circuitHierarchyId) && made.operationType === operationType,
  )?.id
}

/** Where the answer to its creation got lost, the bill that it was made from names the new one. */
export const findNewOperation = (draft: OperationBill) => async () => {
  const id = await idOfNew(draft)
  return id === undefined ? undefined : findBill(operationBills, id)
}
