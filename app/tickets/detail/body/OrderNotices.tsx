import type { ShownOrder } from '@/app/tickets/detail/useWorkOrder'
import { useScene } from '@/app/ui/scene/scene'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { WaitingWork } from '@/modules/abnormal-ticket/detail/WaitingWork'
import { openSyncList } from '@/modules/abnormal-ticket/list/sync/openSyncList'

type Props = {
  readonly sync: 'workOrderSync' | 'logbookSync'
  readonly shown: Pick<ShownOrder, 'isOffline' | 'status' | 'failure' | 'reload'>
  /** Nothing can be done here that this phone could keep. */
  readonly hasToBegin?: boolean
}

/** How this phone's copy of an order stands to the service's. */
export function OrderNotices({ sync, shown, hasToBegin }: Props) {
  const { navigation } = useScene()
  return (
    <>
      {shown.isOffline && !hasToBegin && (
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
