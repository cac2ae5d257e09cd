import { workBills } from '@/app/bills/data/changeBill'
import type { WorkBill } from '@/app/bills/data/workBill'
import { useBill } from '@/app/bills/shared/useBill'
import { useHeldPosition } from '@/app/bills/shared/useHeldPosition'
import type { Id } from '@/app/core/common/id'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { JobBillForm } from './JobBillForm'

type Props = SceneProps & {
  readonly billId?: Id
  /** A new bill, as `workOfCommand` makes it. */
  readonly initData?: WorkBill
}

function JobBillOf({ billId, initData, ...screen }: Props) {
  useHeldPosition('landscape')
  const page = useBill(workBills, billId)
  const bill = page.bill ?? initData
  if (bill) return <JobBillForm {...screen} page={page} bill={bill} parties={initData} />
  return (
    <Screen {...screen} title="工作票">
      <NoContent status={page.status} onRetry={() => void page.reload()} />
    </Screen>
  )
}

/** The permit for work on a circuit that is switched off. */
export const JobBillPage = (props: Props) => (
  // Another bill of the same job can take over an open page.
  <JobBillOf key={String(props.billId)} {...props} />
)
