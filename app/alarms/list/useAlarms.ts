import { useCallback, useEffect, useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { selectAlarms } from '@/app/alarms/alarmListSlice'
import {
  STATUS,
  type AlarmFilterValues,
  type AlarmKind,
  type AlarmListQuery,
  type AlarmRecord,
} from '@/app/alarms/alarmRecords'
import { loadAlarmList, loadAllTickets } from '@/app/alarms/alarmRequests'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch, type Thunk } from '@/app/core/common/store'
import { useIsConnected } from '@/app/core/session/reachability'
import { privilege } from '@/app/core/session/privilege'
import { selectUser } from '@/app/core/session/userSlice'

const PAGE_SIZE = 20

export const firstQuery = (businessType: AlarmKind, customerId?: Id): AlarmListQuery => ({
  businessStatus: STATUS.active,
  businessType,
  customerId,
  sortField: 'eventTime',
  sortType: 'desc',
  pageIndex: 1,
  pageSize: PAGE_SIZE,
})

/** The alarms, and then which of them have a ticket, for whoever may make one. */
const loadWithTickets =
  (query: AlarmListQuery): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { businessType } = query
    const isLoaded = await dispatch(loadAlarmList(query))
    if (!isLoaded || !privilege.hasAuth('OMTicketFull')) return
    const { alarm } = selectAlarms(businessType)(getState() as never)
    const keys = (alarm ?? []).flatMap(({ businessKey }: AlarmRecord) => businessKey ?? [])
    if (keys.length > 0) await dispatch(loadAllTickets(keys, businessType))
  }

/** One of the tab's two lists. Each new query is sent at once, also one that asks the same again. */
export function useAlarms(kind: AlarmKind) {
  const dispatch = useAppDispatch()
  const customerId = useSelector(selectUser)?.CustomerId
  const pages = useSelector(useMemo(() => selectAlarms(kind), [kind]))
  const [query, setQuery] = useState(() => firstQuery(kind, customerId))
  if (query.customerId !== customerId) setQuery({ ...query, customerId, pageIndex: 1 })

  // Alarms come and go while the phone has no network.
  const isOnline = useIsConnected()
  const [wasOnline, setWasOnline] = useState(isOnline)
  if (wasOnline !== isOnline) {
    setWasOnline(isOnline)
    if (isOnline) setQuery({ ...query, customerId, pageIndex: 1 })
  }

  useEffect(() => {
    if (query.customerId) void dispatch(loadWithTickets(query))
  }, [dispatch, query])

  const ask = useCallback(
    (change: Partial<AlarmListQuery> = {}) =>
      setQuery(before => ({ ...before, pageIndex: 1, ...change })),
    [],
  )
  return {
    pages,
    query,
    refresh: useCallback(() => ask(), [ask]),
    loadMore: () => ask({ pageIndex: pages.page + 1 }),
    show: (businessStatus: number) => ask({ businessStatus }),
    /** What the filter leaves open is asked for no longer. */
    filter: ({ startTime, endTime, level, type }: AlarmFilterValues) =>
      ask({ startTime, endTime, level, type }),
  }
}
