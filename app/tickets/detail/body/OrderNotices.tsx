import type { ShownOrder } from '@/app/tickets/detail/useWorkOrder'
import { useScene } from '@/app/ui/scene/scene'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { WaitingWork } from '@/modules/abnormal-ticket/detail/WaitingWork'
import { openSyncList } from '@/modules/abnormal-ticket/list/sync/openSyncList'

type Props = {
  readonly sync: 'workOrderSync' | 'logbookSync'
  readonly shown: Pick<ShownOrder, 'isOffline' | 'status' | 'failure' | 'reload'> &
    Partial<Pick<ShownOrder, 'isQueued'>>
  /** Something can be done here that this phone keeps for later. */
  readonly canWork?: boolean
}

/** How this phone's copy of an order stands to the service's. */
export function OrderNotices({ sync, shown, canWork = true }: Props) {
  const { navigation } = useScene()
  return (
    <>
      {shown.isOffline && (canWork || shown.isQueued) && (
        <WaitingWork
          testID="order.offline"
          sync={sync}
          onShowSync={() => openSyncList(navigation)}
        />
      )}
      {shown.status === 'failed' && (
        <FailureNotice text={shown.failure} onRetry={() => void shown.reload()} />
      )}
    </>
  )
}
