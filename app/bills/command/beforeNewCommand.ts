import { loadCommandBills, type CommandBillRow } from '@/app/bills/data/billLists'
import type { CommandBill } from '@/app/bills/data/billRecords'
import { commandBills, findOwn } from '@/app/bills/data/changeBill'
import type { Before } from '@/app/bills/data/createBill'

/** Where the answer to its creation got lost: a new bill stands at one end of the list. */
export const beforeNewCommand =
  ({ circuitName, operationType }: CommandBill, isOwn: (bill: CommandBill) => boolean) =>
  async (): Promise<Before<CommandBill>> => {
    const ownOf = (rows: readonly CommandBillRow[]) => {
      const alike = rows.filter(
        row => row.circuitName === circuitName && row.operationType === operationType,
      )
      const ids = alike.map(({ id }) => id)
      return findOwn(commandBills, ids, isOwn)
    }
    const { bills, pages } = await loadCommandBills(1)
    const [made, last] = await Promise.all([
      ownOf(bills),
      pages > 1 ? loadCommandBills(pages) : undefined,
    ])
    return { made: made ?? (last && (await ownOf(last.bills))), isDue: true }
  }
