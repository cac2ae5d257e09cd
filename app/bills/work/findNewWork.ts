import { commandBills, findBill, workBills } from '@/app/bills/data/changeBill'
import type { WorkBill } from '@/app/bills/data/workBill'
import { holdsEdits } from './workEdits'

/** Where the answer to its creation got lost, the command bill that it was made from names it. */
export const findNewWork = (draft: WorkBill) => async (): Promise<WorkBill | undefined> => {
  if (draft.commandTicketId === undefined) return undefined
  const command = await findBill(commandBills, draft.commandTicketId)
  if (command?.workTicketId === undefined) return undefined
  const bill = await findBill(workBills, command.workTicketId)
  // Somebody else may have made one at the same time.
  const { workContent, workPlaceName, planStartTime, planEndTime } = draft
  const isIt = bill && holdsEdits(bill, { workContent, workPlaceName, planStartTime, planEndTime })
  return isIt ? bill : undefined
}
