import { ORDER, commandPaper } from '@/app/bills/command/commandEditor'
import type { CommandBill } from '@/app/bills/data/billRecords'
import { commandBills, findBill, workBills } from '@/app/bills/data/changeBill'
import type { Before } from '@/app/bills/data/createBill'
import { readsAlike } from '@/app/bills/data/enteredWork'
import type { WorkBill } from '@/app/bills/data/workBill'

/** `order` is the command bill that the new one is made from, as the user has read it. */
export const beforeNewWork =
  (order: CommandBill | undefined, isOwn: (bill: WorkBill) => boolean) =>
  async (): Promise<Before<WorkBill>> => {
    if (order?.id === undefined) return { isDue: true }
    const now = await findBill(commandBills, order.id)
    const made =
      now?.workTicketId === undefined ? undefined : await findBill(workBills, now.workTicketId)
    return {
      made: made && isOwn(made) ? made : undefined,
      isDue: Boolean(now && !made && readsAlike(commandPaper, ORDER, order, now)),
    }
  }
