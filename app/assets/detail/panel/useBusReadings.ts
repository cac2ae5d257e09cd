import { useRef } from 'react'
import { getPanelSensorTemp } from '@/app/assets/data/actions/panelActions'
import type { BusSensor } from '@/app/assets/data/slices/busSensors'
import type { LiveValues } from '@/app/assets/detail/common/withLiveValues'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { usePolling } from '@/app/ui/scene/usePolling'

/** Keeps the temperatures of a panel's bus bar fresh while the user sees the panel. */
export function useBusReadings(panelId: Id, sensors: readonly BusSensor[] = []): LiveValues {
  const dispatch = useAppDispatch()
  const asked = useRef({ sensors, count: 0 })
  const ask = () => {
    // The service counts anew for each list of sensors.
    if (asked.current.sensors !== sensors) asked.current = { sensors, count: 0 }
    asked.current.count += 1
    const ids = sensors.map(({ uid }) => uid)
    return dispatch(getPanelSensorTemp(panelId, ids, asked.current.count))
  }
  return usePolling(sensors.length > 0 ? ask : null)
}
