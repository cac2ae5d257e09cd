import type { ShownOrder } from '@/app/tickets/detail/useWorkOrder'
import { appTheme } from '@/app/ui/theme/appTheme'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { Banner } from '@/modules/abnormal-ticket/list/Banner'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'

type Props = {
  readonly shown: Pick<ShownOrder, 'isOffline' | 'status' | 'failure' | 'reload'>
}

/** How this phone's copy of an order stands to the service's. */
export const OrderNotices = ({ shown }: Props) => (
  <>
    {shown.isOffline && (
      <Banner
        testID="order.offline"
        icon="icon_info"
        text={localStr('app_sent_later')}
        color={appTheme.vhYellow}
      />
    )}
    {shown.status === 'failed' && (
      <FailureNotice text={shown.failure} onRetry={() => void shown.reload()} />
    )}
  </>
)
