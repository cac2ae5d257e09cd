import type { CommandBill } from '@/app/bills/data/billRecords'
import type { WorkBill } from '@/app/bills/data/workBill'
import { backToBill, BILL_JOB_ID } from '@/app/bills/shared/billRoutes'
import type { Id } from '@/app/core/common/id'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const JobBillPage = lazyScreen(() => import('./JobBillPage'), 'JobBillPage')

/** A new bill comes with the order that it is made from, as the user has read it. */
type Inputs =
  { readonly billId: Id } | { readonly initData: WorkBill; readonly order?: CommandBill }

export const openWorkBill = (navigation: Navigation, passProps: Inputs): void =>
  pushScene(navigation, { id: BILL_JOB_ID, component: JobBillPage, passProps })

/** A notice has a page of its own, to which no other bill leads back. */
export const openNoticedWorkBill = (
  navigation: Navigation,
  passProps: { readonly billId: Id },
): void => pushScene(navigation, { id: 'notify_jobbill', component: JobBillPage, passProps })

/** From another bill of the same job. */
export function showWorkBill(navigation: Navigation, billId: Id): void {
  if (!backToBill(navigation, BILL_JOB_ID, billId)) openWorkBill(navigation, { billId })
}
