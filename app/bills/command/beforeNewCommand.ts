import { loadCommandBills } from '@/app/bills/data/billLists'
import type { CommandBill } from '@/app/bills/data/billRecords'
import { commandBills, findBill } from '@/app/bills/data/changeBill'
import type { Before } from '@/app/bills/data/createBill'

/** Where the answer to its creation got lost: a new bill stands at one end of the list. */
export const beforeNewCommand =
  (draft: CommandBill, isOwn: (bill: CommandBill) => boolean) =>
  async (): Promise<Before<CommandBill>> => {
    const first = await loadCommandBills(1)
    const last = first.pages > 1 ? await loadCommandBills(first.pages) : undefined
    for (const { id, circuitName, operationType } of [...first.bills, ...(last?.bills ?? [])]) {
      if (circuitName !== draft.circuitName || operationType !== draft.operationType) continue
      const made = await findBill(commandBills, id)
      if (made && isOwn(made)) return { made, isDue: true }
    }
    return { isDue: true }
  }
