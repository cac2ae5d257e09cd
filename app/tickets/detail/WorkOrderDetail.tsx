import { emitAppEvent } from '@/app/core/common/appEvents'
import { TrackingService } from '@/app/core/common/TrackingService'
import { useFirstSight } from '@/app/core/common/useFirstSight'
import { TICKET_TYPE } from '@/app/offline/records/ticketRecords'
import { orderTrace } from '@/app/tickets/data/orderTrace'
import { InspectionTicketView } from '@/app/tickets/inspection/body/InspectionTicketView'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoContent } from '@/app/ui/widgets/NoContent'
import type { OrderNews } from './actions/useOrderSteps'
import { TicketDetailView } from './body/TicketDetailView'
import { useWorkOrder } from './useWorkOrder'

export type WorkOrderInputs = {
  readonly ticketId: string
  /** The id is hexadecimal text. */
  readonly fromHex?: boolean
  readonly fromAlarm?: boolean
  /** The order has changed: handed in, deleted, edited in its form, or in another way. */
  readonly onPostingCallback?: (news?: OrderNews) => void
}

/** One work order of the older service, and the work on it, with and without a connection. */
export function WorkOrderDetail(props: SceneProps & WorkOrderInputs) {
  const { ticketId, fromHex, fromAlarm, onPostingCallback, ...screen } = props
  const shown = useWorkOrder(ticketId, fromHex)
  const { order, status, failure, reload } = shown
  useFirstSight(order, seen => {
    const trace = orderTrace(seen)
    const from = fromAlarm ? '报警详情' : '工单列表'
    TrackingService.onTrackEvent('App_ViewTicketDetail', { ...trace, from })
    TrackingService.onTrackEvent('App_ViewTicketLogs', trace)
  })
  if (!order) {
    return (
      <Screen {...screen} title="工单详情">
        <NoContent status={status} failureText={failure} onRetry={() => void reload()} />
      </Screen>
    )
  }

  const onChanged = (news?: OrderNews) => {
    emitAppEvent('dataChanged')
    onPostingCallback?.(news)
  }
  const View = order.TicketType === TICKET_TYPE.inspection ? InspectionTicketView : TicketDetailView
  return <View {...screen} order={order} shown={shown} onChanged={onChanged} />
}
