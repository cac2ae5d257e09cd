import { useCallback, useEffect, useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { questionOf, selectAlarms } from '@/app/alarms/alarmListSlice'
import { PAGE_SIZE } from '@/app/alarms/alarmPages'
import {
  STATUS,
  type AlarmFilterValues,
  type AlarmKind,
  type AlarmListQuery,
} from '@/app/alarms/alarmRecords'
import { loadAlarmList, loadAlarmListAgain, loadAllTickets } from '@/app/alarms/alarmRequests'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch, type Thunk } from '@/app/core/common/store'
import { privilege } from '@/app/core/session/privilege'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { selectUser } from '@/app/core/session/userSlice'

const FIRST_PAGE = { pageIndex: 1, pageSize: PAGE_SIZE }

export const firstQuery = (businessType: AlarmKind, customerId?: Id): AlarmListQuery => ({
  businessStatus: STATUS.active,
  businessType,
  customerId,
  sortField: 'eventTime',
  sortType: 'desc',
  ...FIRST_PAGE,
})

/** The alarms, and then which of them have a ticket, for whoever may make one. */
const loadWithTickets =
  (query: AlarmListQuery): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { businessType } = query
    const held = () => selectAlarms(businessType)(getState() as never)
    // What is held is newer than what is remembered, which would bring back an alarm that is over.
    const isHeld = held().question === questionOf(query)
    const isLoaded = await dispatch((isHeld ? loadAlarmListAgain : loadAlarmList)(query))
    if (!isLoaded || !privilege.hasAuth('OMTicketFull')) return
    const keys = held().alarm?.flatMap(({ businessKey }) => businessKey ?? []) ?? []
    if (keys.length > 0) await dispatch(loadAllTickets(keys, businessType))
  }

/** One of the tab's two lists. Each new query is sent at once, also one that asks the same again. */
export function useAlarms(kind: AlarmKind) {
  const dispatch = useAppDispatch()
  const customerId = useSelector(selectUser)?.CustomerId
  const pages = useSelector(useMemo(() => selectAlarms(kind), [kind]))
  const [query, setQuery] = useState(() => firstQuery(kind, customerId))
  if (query.customerId !== customerId) setQuery({ ...query, customerId, ...FIRST_PAGE })

  useEffect(() => {
    if (query.customerId) void dispatch(loadWithTickets(query))
  }, [dispatch, query])

  const ask = useCallback(
    (change: Partial<AlarmListQuery> = {}) =>
      setQuery(before => ({ ...before, ...FIRST_PAGE, ...change })),
    [],
  )
  // All pages at once, so that the rows that are looked at stay.
  useOnlineFreshness(() => ask({ pageSize: pages.page * PAGE_SIZE }))
  return {
    pages,
    query,
    refresh: useCallback(() => ask(), [ask]),
    /** What has failed may be a further page, and the user far down in the list. */
    retry: useCallback(() => setQuery(before => ({ ...before })), []),
    loadMore: () => ask({ pageIndex: pages.page + 1 }),
    show: (businessStatus: number) => ask({ businessStatus }),
    /** What the filter leaves open is asked for no longer. */
    filter: ({ startTime, endTime, level, type }: AlarmFilterValues) =>
      ask({ startTime, endTime, level, type }),
  }
}
