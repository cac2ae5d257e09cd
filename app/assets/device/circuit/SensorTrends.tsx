/*
 * Shows one tab for each sensor of a circuit and the trend of the chosen one. Choosing a tab
 * changes the sensor, which makes the effect ask for its data; the answer is read from sensorData
 * under the sensor's DeviceId. Until there are points to draw, NoContent stands in for the chart
 * and offers a retry through the same load.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { loadCircuitSensorData } from '@/app/assets/data/actions/circuitActions'
import type { CircuitOverview, Sensor } from '@/app/assets/data/slices/circuitOverviewRecord'
import { SensorTrendChart, TREND_HEIGHT } from '@/app/assets/device/charts/SensorTrendChart'
import { recordsIn } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { appTheme } from '@/app/ui/theme/appTheme'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'

type Props = Pick<CircuitOverview, 'sensors' | 'sensorData' | 'redDot'> & {
  readonly id: Id
  readonly customerId?: Id
}

const SECOND = 1000

/** The last day of each sensor in a circuit, behind its tab. */
export function SensorTrends({ id, customerId, sensors, sensorData, redDot }: Props) {
  const dispatch = useAppDispatch()
  const [index, select] = useState(0)
  // Undefined when there are no sensors or the list has become shorter than the chosen index, so
  // later uses check for it.
  const sensor = sensors[index]
  // A sensor without a DeviceId is never asked for. The time is sent in whole seconds, and of each
  // parameter only its two ids.
  const load = ({ DeviceId, ...parameters }: Sensor) =>
    DeviceId &&
    void dispatch(
      loadCircuitSensorData(id, {
        AccountId: customerId,
        DeviceId,
        EndTime: Math.trunc(Date.now() / SECOND),
        MonitorParameters: recordsIn(parameters, 'MonitorParameters').map(
          ({ UniqueId, TagId }) => ({ UniqueId, TagId }),
        ),
      }),
    )
  // The list is another one after each load of the circuit.
  const loadNow = useEffectEvent(load)
  // Hangs on the sensor object alone: loadNow sees the latest id and customerId without a change
  // of them starting a request.
  useEffect(() => {
    if (sensor) loadNow(sensor)
  }, [sensor])

  // No entry yet means that the request is still to come, hence "loading" below; without a
  // DeviceId none will come, so the state is "ready" and the empty text shows.
  const trend = sensorData[String(sensor?.DeviceId)]
  return (
    <View testID="circuit.sensors" style={{ backgroundColor: appTheme.vhBgContainer }}>
      <TabSwitchBar
        scrollEnable
        showMoveLine
        selectedCol={appTheme.vhBrandNomarl}
        normalCol={appTheme.vhTextTitle}
        selectedIndex={index}
        titles={sensors.map(({ DeviceId, DeviceName }, value) => ({
          title: DeviceName ?? '',
          value,
          alert: redDot.some(alarm => sameId(alarm.DeviceId, DeviceId)) ? '有报警' : undefined,
        }))}
        onSwitchItem={({ value }) => select(value)}
      />
      <View style={styles.trend}>
        {sensor && trend && trend.data.length > 0 ? (
          <SensorTrendChart sensor={sensor} data={trend.data} />
        ) : (
          <NoContent
            status={trend?.status ?? (sensor?.DeviceId ? 'loading' : 'ready')}
            emptyText="无数据"
            failureText="获取数据失败"
            onRetry={() => sensor && load(sensor)}
          />
        )}
      </View>
    </View>
  )
}

/**
 * The minimum height keeps room for a chart while the notice is shown, so the content below moves
 * less.
 */
const styles = StyleSheet.create({ trend: { minHeight: TREND_HEIGHT + 60, padding: 12 } })
