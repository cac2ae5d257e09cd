import { useEffect } from 'react'
import { getPanelSensorTemp } from '@/app/assets/data/actions/panelActions'
import type { BusSensor } from '@/app/assets/data/slices/busSensors'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'

const PAUSE = 5000

/** Reads the temperatures of a panel's bus bar now, and then every few seconds. */
export function useBusReadings(panelId: Id, sensors: readonly BusSensor[] | undefined): void {
  const dispatch = useAppDispatch()
  useEffect(() => {
    if (!sensors?.length) return
    const ids = sensors.map(({ uid }) => uid)
    let count = 0
    const read = () => void dispatch(getPanelSensorTemp(panelId, ids, (count += 1)))
    read()
    const timer = setInterval(read, PAUSE)
    return () => clearInterval(timer)
  }, [dispatch, panelId, sensors])
}
