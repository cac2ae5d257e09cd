import { payloadOf } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import type { Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import { NO_RIGHT } from '@/app/tickets/data/slices/ticketFailures'
import { toOlderAlarm, type OlderAlarm } from './olderAlarm'
import { loadAlarmById, resetAlarm } from './olderRequests'

export type OpenedAlarm = { readonly alarmId?: Id; readonly alarm?: OlderAlarm }
const NONE: OpenedAlarm = {}

const reducer = reducerOf(NONE, on => [
  on(loadAlarmById.answered, (_, action) => {
    const record = payloadOf<OlderAlarm | null>(action)
    return record ? { alarmId: action.data.alarmId, alarm: toOlderAlarm(record) } : NONE
  }),
  on([loadAlarmById.failed, resetAlarm], () => NONE),
])

const NOT_YOURS = { alert: '抱歉，您没有查看该报警权限' }
const failures = failureTable({
  [NO_RIGHT.code]: { alert: NO_RIGHT.text },
  '050001251009': NOT_YOURS,
  '050001251501': NOT_YOURS,
  '050001213109': { alert: '抱歉，您查看的报警已被删除' },
})

/** The alarm that a notice has opened. */
export const openedAlarmSlice: Slice<OpenedAlarm> = {
  reducer: commonReducer(reducer, NONE),
  restateError: action =>
    isKind(action, loadAlarmById.failed) ? failures.restate(action) : action.error,
}
