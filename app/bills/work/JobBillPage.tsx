import type { CommandBill } from '@/app/bills/data/billRecords'
import { workBills } from '@/app/bills/data/changeBill'
import type { WorkBill } from '@/app/bills/data/workBill'
import { OpenBill, type BillInputs } from '@/app/bills/shared/OpenBill'
import { JobBillForm } from './JobBillForm'

type Inputs = BillInputs<WorkBill> & { readonly order?: CommandBill }

/** The permit for work on a circuit that is switched off; `workOfCommand` makes a new one. */
export function JobBillPage({ billId, initData, order, ...screen }: Inputs) {
  const inputs = { ...screen, billId, initData, kind: workBills }
  return (
    <OpenBill key={String(billId)} {...inputs} title="工作票" position="landscape">
      {(page, bill) => (
        <JobBillForm {...screen} page={page} bill={bill} parties={initData} order={order} />
      )}
    </OpenBill>
  )
}
