import { failureTable } from '@/app/core/common/failureTable'
import { heldRecord } from '@/app/core/common/heldRecord'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import { toOlderAlarm, type OlderAlarm } from './olderAlarm'
import { loadAlarmById, resetAlarm } from './olderRequests'

const NOT_YOURS = { alert: '抱歉，您没有查看该报警权限' }
const failures = failureTable({
  [NO_RIGHT.code]: { alert: NO_RIGHT.text },
  '050001251009': NOT_YOURS,
  '050001251501': NOT_YOURS,
  '050001213109': { alert: '抱歉，您查看的报警已被删除' },
})

/** The alarm that a notice has opened. */
export const openedAlarm = heldRecord(
  loadAlarmById,
  {
    idOf: ({ data }) => data.alarmId,
    read: reply => (reply ? toOlderAlarm(reply as OlderAlarm) : undefined),
    failures,
  },
  on => [
    // What was remembered of an alarm does not stand for one that is gone.
    on(loadAlarmById.failed, state =>
      state.status === 'failed' ? { ...state, record: undefined } : state,
    ),
    on(resetAlarm, () => ({ status: 'idle' })),
  ],
)
