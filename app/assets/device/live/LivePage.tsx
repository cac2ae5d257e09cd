/*
 * Lists the current values of a device and keeps them fresh while there is something to measure.
 * The record in the store names the parameter ids; polling sends these with the device id, and the
 * list is drawn from the store again. The page does not load that first record itself.
 */
import { useSelector } from 'react-redux'
import { loadDeviceRealtimeData } from '@/app/assets/data/actions/deviceActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { heldRealtime } from '@/app/assets/data/slices/deviceRealtimeSlice'
import { InfoList } from '@/app/assets/detail/common/InfoList'
import { NO_DATA } from '@/app/assets/device/noData'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { usePolling } from '@/app/ui/scene/usePolling'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { TrafficTip } from './TrafficTip'

type Props = {
  readonly id: Id
  readonly hasHighTraffic?: boolean
  readonly onOpen: (row: InfoRow) => void
}

/** What a device measures now. */
export function LivePage({ id, hasHighTraffic, onOpen }: Props) {
  const dispatch = useAppDispatch()
  const live = useSelector(
    (root: unknown) => heldRealtime.of(selectAssets(root).deviceRealtime, id).record,
  )
  // A missing record and an empty list of ids both give null below, so no request is sent without
  // parameters.
  const ids = live?.monitorGroupIds
  const polling = usePolling(
    ids?.length
      ? () => dispatch(loadDeviceRealtimeData({ ParamUniqueIds: ids, DeviceId: id }))
      : null,
  )
  // The tip is left out only when hasHighTraffic is undefined; false still shows it, with the text
  // for low traffic. Pulling the list down starts the polling request by hand.
  return (
    <AnswerView {...polling} data={live}>
      {({ data }) =>
        data.length > 0 ? (
          <InfoList
            sections={data}
            isFetching={polling.status === 'loading'}
            onRefresh={() => void polling.reload()}
            onOpen={onOpen}
            header={
              hasHighTraffic === undefined ? undefined : <TrafficTip isHigh={hasHighTraffic} />
            }
          />
        ) : (
          <EmptyView emptyText={NO_DATA} />
        )
      }
    </AnswerView>
  )
}
