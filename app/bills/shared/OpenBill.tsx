import type { ReactNode } from 'react'
import type { BillKind } from '@/app/bills/data/changeBill'
import type { Id } from '@/app/core/common/id'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { useBill, type BillPage } from './useBill'
import { useHeldPosition } from './useHeldPosition'

/** What leads to the page of a bill: its id, or how a new one begins. */
export type BillInputs<B> = SceneProps & { readonly billId?: Id; readonly initData?: B }

type Props<B extends { readonly id?: Id }> = BillInputs<B> & {
  readonly kind: BillKind<B>
  readonly title: string
  readonly position: Parameters<typeof useHeldPosition>[0]
  readonly children: (page: BillPage<B>, bill: B) => ReactNode
}

/** Waits for the bill that a page is about. Its key is the id: another bill can take over a page. */
export function OpenBill<B extends { readonly id?: Id }>(props: Props<B>) {
  const { kind, title, position, billId, initData, children, ...screen } = props
  useHeldPosition(position)
  const page = useBill(kind, billId)
  const bill = page.bill ?? initData
  if (bill) return children(page, bill)
  // The service has answered without a bill: that counts as a failure.
  const status = page.status === 'ready' ? 'failed' : page.status
  return (
    <Screen {...screen} title={title}>
      <NoContent status={status} onRetry={() => void page.reload()} />
    </Screen>
  )
}
