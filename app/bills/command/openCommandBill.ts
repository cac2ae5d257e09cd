import type { CommandBill } from '@/app/bills/data/billRecords'
import { backToBill, BILL_COMMAND_ID } from '@/app/bills/shared/billRoutes'
import type { Id } from '@/app/core/common/id'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const CommandBillPage = lazyScreen(() => import('./CommandBillPage'), 'CommandBillPage')

type Inputs = { readonly billId: Id } | { readonly initData: CommandBill }

/** For a notice, which has a page of its own, and for a new bill. */
export const openCommandBill = (
  navigation: Navigation,
  passProps: Inputs,
  id = 'notify_command_bill',
): void => pushScene(navigation, { id, component: CommandBillPage, passProps })

/** From another bill of the same job. */
export function showCommandBill(navigation: Navigation, billId: Id): void {
  if (backToBill(navigation, BILL_COMMAND_ID, billId)) return
  openCommandBill(navigation, { billId }, BILL_COMMAND_ID)
}
