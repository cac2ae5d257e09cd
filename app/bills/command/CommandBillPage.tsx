import type { CommandBill } from '@/app/bills/data/billRecords'
import { commandBills } from '@/app/bills/data/changeBill'
import { OpenBill, type BillInputs } from '@/app/bills/shared/OpenBill'
import { CommandBillForm } from './CommandBillForm'
import { useNewCommandBill } from './useNewCommandBill'

/** The order to switch a circuit off or on, from which the other two bills follow. */
export function CommandBillPage({ billId, initData, ...screen }: BillInputs<CommandBill>) {
  const draft = useNewCommandBill(initData)
  const inputs = { ...screen, billId, initData: draft, kind: commandBills }
  return (
    <OpenBill key={String(billId)} {...inputs} title="停电命令票" position="portrait">
      {(page, bill) => <CommandBillForm {...screen} page={page} bill={bill} />}
    </OpenBill>
  )
}
