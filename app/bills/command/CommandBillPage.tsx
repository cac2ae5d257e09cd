import type { CommandBill } from '@/app/bills/data/billRecords'
import { commandBills } from '@/app/bills/data/changeBill'
import { useBill } from '@/app/bills/shared/useBill'
import { useHeldPosition } from '@/app/bills/shared/useHeldPosition'
import type { Id } from '@/app/core/common/id'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { CommandBillForm } from './CommandBillForm'
import { useNewCommandBill } from './useNewCommandBill'

type Props = SceneProps & {
  readonly billId?: Id
  /** What is known of a new bill. */
  readonly initData?: CommandBill
}

function CommandBillOf({ billId, initData, ...screen }: Props) {
  useHeldPosition('portrait')
  const page = useBill(commandBills, billId)
  const draft = useNewCommandBill(initData)
  const bill = page.bill ?? draft
  if (bill) return <CommandBillForm {...screen} page={page} bill={bill} />
  return (
    <Screen {...screen} title="停电命令票">
      <NoContent status={page.status} onRetry={() => void page.reload()} />
    </Screen>
  )
}

/** The order to switch a circuit off or on, from which the other two bills follow. */
export const CommandBillPage = (props: Props) => (
  // Another bill of the same job can take over an open page.
  <CommandBillOf key={String(props.billId)} {...props} />
)
