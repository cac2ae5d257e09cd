import dayjs from 'dayjs'
import { loadCommandBills } from '@/app/bills/data/billLists'
import type { CommandBill } from '@/app/bills/data/billRecords'
import { commandBills, findBill } from '@/app/bills/data/changeBill'

const SAME = ['commander', 'commandReceiver', 'circuitHierarchyId', 'powerOffReason'] as const

const isSameOrder = (bill: CommandBill, draft: CommandBill) =>
  SAME.every(field => String(bill[field]) === String(draft[field])) &&
  dayjs(bill.commandTime).isSame(draft.commandTime, 'minute')

/** Where the answer to its creation got lost: a new bill stands at one end of the list. */
export const findNewCommand =
  (draft: CommandBill) => async (): Promise<CommandBill | undefined> => {
    const first = await loadCommandBills(1)
    const last = first.pages > 1 ? await loadCommandBills(first.pages) : undefined
    for (const { id, circuitName, operationType } of [...first.bills, ...(last?.bills ?? [])]) {
      if (circuitName !== draft.circuitName || operationType !== draft.operationType) continue
      const bill = await findBill(commandBills, id)
      if (bill && isSameOrder(bill, draft)) return bill
    }
    return undefined
  }
