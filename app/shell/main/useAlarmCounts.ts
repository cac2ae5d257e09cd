import { useCallback, useEffect } from 'react'
import { useSelector } from 'react-redux'
import type { AlarmListState } from '@/app/alarms/alarmListSlice'
import { loadAlarmCount } from '@/app/alarms/alarmRequests'
import { useAppDispatch } from '@/app/core/common/store'
import { privilege } from '@/app/core/session/privilege'
import { isConnected } from '@/app/core/session/reachability'
import { useFreshness } from '@/app/core/session/useFreshness'
import type { UserRecord } from '@/app/core/session/userRecord'
import { ALARM_CODES } from './tabs'

const selectCount = ({ alarmList }: { readonly alarmList: AlarmListState }) =>
  alarmList.ywCount + alarmList.txCount

/** The sum of both kinds of alarms. */
export function useAlarmCounts(user: UserRecord | null): number {
  const dispatch = useAppDispatch()
  const customerId = user?.CustomerId
  const tenantId = user?.tenantId
  const load = useCallback(() => {
    if (!customerId || !isConnected() || !ALARM_CODES.some(privilege.hasAuth)) return
    void dispatch(loadAlarmCount('1', customerId))
    void dispatch(loadAlarmCount('2', customerId))
  }, [dispatch, customerId])
  useEffect(load, [load, tenantId])
  useFreshness(load)
  return useSelector(selectCount)
}
