import type { OperationBill } from '@/app/bills/data/billRecords'
import { backToBill, BILL_OPERATE_ID } from '@/app/bills/shared/billRoutes'
import type { Id } from '@/app/core/common/id'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const OperateBillPage = lazyScreen(() => import('./OperateBillPage'), 'OperateBillPage')

/** `initData` is a new bill, as `newOperationBill` makes it. */
type Inputs = { readonly billId: Id } | { readonly initData: OperationBill }

export const openOperationBill = (navigation: Navigation, passProps: Inputs): void =>
  pushScene(navigation, { id: BILL_OPERATE_ID, component: OperateBillPage, passProps })

/** From another bill of the same job. */
export function showOperationBill(navigation: Navigation, billId: Id): void {
  if (!backToBill(navigation, BILL_OPERATE_ID, billId)) openOperationBill(navigation, { billId })
}
