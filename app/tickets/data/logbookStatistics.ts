import { payloadOf } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import { reducerOf } from '@/app/core/common/reducerOf'
import { event, isKind, loads } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import { NO_RIGHT } from '@/app/offline/ticketFailures'

/** The logbook's records of devices. */
export const loadStatistics = loads(
  'STATISTICS',
  (body: Readonly<Record<string, unknown>> = {}) => ({
    url: '/qoxapi/api/device/logbooklogs',
    body,
  }),
)
export const resetStatistics = event('STATISTICS_RESET')

type StatisticsState = { readonly isFetching: boolean; readonly data: unknown }
const EMPTY: StatisticsState = { isFetching: false, data: null }

const reducer = reducerOf(EMPTY, on => [
  on(loadStatistics.asked, state => ({ ...state, isFetching: true })),
  on(loadStatistics.answered, (_, action) => ({
    isFetching: false,
    data: payloadOf(action) ?? null,
  })),
  on([loadStatistics.failed, resetStatistics], () => EMPTY),
])

const NO_ALARMS = { alert: '抱歉，您没有查看该报警权限' }
const failures = failureTable({
  [NO_RIGHT.code]: { alert: NO_RIGHT.text },
  '050001251009': NO_ALARMS,
  '050001251501': NO_ALARMS,
})

export const statisticsSlice: Slice<StatisticsState> = {
  reducer: commonReducer(reducer, EMPTY),
  restateError: action =>
    isKind(action, loadStatistics.failed) ? failures.restate(action) : action.error,
}
