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

type Root = { readonly alarmList: AlarmListState }
const selectCount = ({ alarmList }: Root) => alarmList.ywCount + alarmList.txCount
const selectIsRefused = ({ alarmList }: Root) => alarmList.isCountRefused
const selectIsUncounted = ({ alarmList }: Root) => alarmList.uncounted.length > 0

/** What got no answer is asked for once more after this time (ms), and whenever a tab is opened. */
const AGAIN = 8000

/** The sum of both kinds of alarms. */
export function useAlarmCounts(user: UserRecord | null) {
  const dispatch = useAppDispatch()
  const customerId = user?.CustomerId
  const tenantId = user?.tenantId
  const load = useCallback(() => {
    if (!customerId || !isConnected() || !ALARM_CODES.some(privilege.hasAuth)) return
    void dispatch(loadAlarmCount('1', customerId))
    void dispatch(loadAlarmCount('2', customerId))
  }, [dispatch, customerId])
  useEffect(load, [load, tenantId])
  // A refusal opens an alert, so a refused count is not asked for at every return to the app.
  const isRefused = useSelector(selectIsRefused)
  useFreshness(() => isRefused || load())

  const isUncounted = useSelector(selectIsUncounted)
  useEffect(() => {
    if (!isUncounted) return
    const timer = setTimeout(load, AGAIN)
    return () => clearTimeout(timer)
  }, [isUncounted, load])

  return {
    count: useSelector(selectCount),
    onTabOpened() {
      if (isUncounted) load()
    },
  }
}
