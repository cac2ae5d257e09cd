import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import type { AlarmListState } from '@/app/alarms/alarmListSlice'
import { loadAlarmCount } from '@/app/alarms/alarmRequests'
import { useAppDispatch } from '@/app/core/common/store'
import { privilege } from '@/app/core/session/privilege'
import { isConnected } from '@/app/core/session/reachability'
import type { UserRecord } from '@/app/core/session/userRecord'
import { ALARM_CODES } from './tabs'

const selectCount = ({ alarmList }: { readonly alarmList: AlarmListState }) =>
  alarmList.ywCount + alarmList.txCount

/** The sum of both kinds of alarms; asked for at the start and for each customer. */
export function useAlarmCounts(user: UserRecord | null): number {
  const dispatch = useAppDispatch()
  const customerId = user?.CustomerId
  const tenantId = user?.tenantId
  useEffect(() => {
    if (!customerId || !isConnected() || !ALARM_CODES.some(privilege.hasAuth)) return
    void dispatch(loadAlarmCount('1', customerId))
    void dispatch(loadAlarmCount('2', customerId))
  }, [dispatch, customerId, tenantId])
  return useSelector(selectCount)
}
