/*
 * Draws the measured side of a circuit from one record in the store. useNode is given the action
 * for all parameters, and the record it leads to names the points to ask for; polling then fetches
 * their values, the breaker's settings and the alarms. The page does not use the answers
 * themselves: it reads everything it draws from the store. withLiveValues joins the state of the
 * first load with that of the polling for PulledPage.
 */
import { useCallback } from 'react'
import { useSelector } from 'react-redux'
import {
  expandCircuitParam,
  loadCircuitAllParameters,
  loadCircuitMonitorData,
  loadCircuitRedDotData,
  loadCircuitRuntimeSettingData,
} from '@/app/assets/data/actions/circuitActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import type { CircuitOverview } from '@/app/assets/data/slices/circuitOverviewRecord'
import { heldOverview } from '@/app/assets/data/slices/circuitOverviewSlice'
import type { CircuitDetail } from '@/app/assets/data/slices/circuitSlice'
import { useNode } from '@/app/assets/detail/common/useNode'
import { withLiveValues } from '@/app/assets/detail/common/withLiveValues'
import { MaxDemandChart } from '@/app/assets/device/charts/MaxDemandChart'
import { TrafficTip } from '@/app/assets/device/live/TrafficTip'
import { HealthIndexCircle } from '@/app/assets/device/runtime/HealthIndexCircle'
import { ParameterGroup } from '@/app/assets/device/runtime/ParameterGroup'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { usePolling } from '@/app/ui/scene/usePolling'
import { Card } from '@/app/ui/widgets/Card'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import { PulledPage } from '@/app/ui/widgets/PulledPage'
import { SensorTrends } from './SensorTrends'

type Props = {
  readonly id: Id
  readonly customerId?: Id
  readonly circuit: CircuitDetail
}

/**
 * Aging data alone is enough to fill the page. Alarms and the traffic tip do not count, so a
 * circuit with nothing else is empty.
 */
const isEmpty = ({ sensors, power, agingData, paramGroup }: CircuitOverview) =>
  !agingData && sensors.length + power.length + paramGroup.length === 0

/** What is measured in a circuit, and how its breaker does. */
export function OverviewPage({ id, customerId, circuit }: Props) {
  const dispatch = useAppDispatch()
  const held = useSelector((root: unknown) =>
    heldOverview.of(selectAssets(root).circuitDetailData.overview, id),
  )
  const answer = useNode(loadCircuitAllParameters, id, held)
  const { record } = held
  // Asks for everything at once. A request without points is skipped, and the true left in its
  // place counts as a success.
  const poll = async ({ bid, monitorDot, monitorDeviceIds, runtimeDot }: CircuitOverview) => {
    const answers = await Promise.all([
      monitorDot.length === 0 ||
        dispatch(
          loadCircuitMonitorData(id, {
            UniqueIds: monitorDot,
            DeviceIds: monitorDeviceIds,
            GatewayUniqueId: circuit.gid,
          }),
        ),
      runtimeDot.length === 0 ||
        dispatch(
          loadCircuitRuntimeSettingData(id, { BreakerDeviceId: bid, UniqueIds: runtimeDot }),
        ),
      dispatch(loadCircuitRedDotData(id)),
    ])
    // One failed request makes the whole round a failure, even if the others brought new values.
    return answers.every(Boolean)
  }
  // Without a record there are no ids to ask for, so null is passed until it has arrived.
  const polling = usePolling(record ? () => poll(record) : null)
  // Keeps the same function between renders, as all parameter groups share it.
  const toggle = useCallback(
    ({ key }: { readonly key: string }) => void dispatch(expandCircuitParam(key)),
    [dispatch],
  )
  // This return must stay below the hooks, which have to run in the same order on each render.
  if (held.failure) return <NoticePage text={held.failure} />
  return (
    <PulledPage answer={withLiveValues(answer, polling)} isEmpty={isEmpty}>
      {({ sensors, sensorData, redDot, power, agingData, paramGroup }) => {
        // The first entry is the limit and the rest are demands, so their order matters. What is
        // no number becomes 0: "400", "120" and "-" give a limit of 400 and the demands 120 and 0.
        const [limit = 0, ...demands] = power.map(({ value }) => Number(value) || 0)
        return (
          <>
            {circuit.hasHighTraffic !== undefined && <TrafficTip isHigh={circuit.hasHighTraffic} />}
            {sensors.length > 0 && (
              <SensorTrends
                id={id}
                customerId={customerId}
                sensors={sensors}
                sensorData={sensorData}
                redDot={redDot}
              />
            )}
            {power.length > 0 && (
              <Card title="功率与电流最大需量">
                <MaxDemandChart limit={limit} demands={demands} />
              </Card>
            )}
            {agingData && (
              <Card title="设备老化程度">
                <HealthIndexCircle {...agingData} />
              </Card>
            )}
            {paramGroup.map(group => (
              <ParameterGroup key={group.key} group={group} onToggle={toggle} />
            ))}
          </>
        )
      }}
    </PulledPage>
  )
}
