import type { OperationBill } from '@/app/bills/data/billRecords'
import { operationBills } from '@/app/bills/data/changeBill'
import { OpenBill, type BillInputs } from '@/app/bills/shared/OpenBill'
import { OperateBillForm } from './OperateBillForm'

/** The steps that switch one circuit, ticked off one after the other. */
export function OperateBillPage({ billId, initData, ...screen }: BillInputs<OperationBill>) {
  const inputs = { ...screen, billId, initData, kind: operationBills }
  return (
    <OpenBill key={String(billId)} {...inputs} title="操作票" position="portrait">
      {(page, bill) => <OperateBillForm {...screen} page={page} bill={bill} />}
    </OpenBill>
  )
}
