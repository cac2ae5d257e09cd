import type { OperationBill } from '@/app/bills/data/billRecords'
import { operationBills } from '@/app/bills/data/changeBill'
import { useBill } from '@/app/bills/shared/useBill'
import { useHeldPosition } from '@/app/bills/shared/useHeldPosition'
import type { Id } from '@/app/core/common/id'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { OperateBillForm } from './OperateBillForm'

type Props = SceneProps & {
  readonly billId?: Id
  /** A new bill, as `newOperationBill` makes it. */
  readonly initData?: OperationBill
}

function OperateBillOf({ billId, initData, ...screen }: Props) {
  useHeldPosition('portrait')
  const page = useBill(operationBills, billId)
  const bill = page.bill ?? initData
  if (bill) return <OperateBillForm {...screen} page={page} bill={bill} />
  return (
    <Screen {...screen} title="操作票">
      <NoContent status={page.status} onRetry={() => void page.reload()} />
    </Screen>
  )
}

/** The steps that switch one circuit, ticked off one after the other. */
export const OperateBillPage = (props: Props) => (
  // Another bill of the same job can take over an open page.
  <OperateBillOf key={String(props.billId)} {...props} />
)
