import type { Id } from '@/app/core/common/id'
import { loads, loadsFresh, writes } from '@/app/core/common/requests'
import { askService } from '@/app/core/net/askService'
import type { AlarmInfo, AlarmKind, AlarmListQuery } from './alarmRecords'

/** How many alarms of the kind are open for the customer: "2" are operation alarms. */
export const loadAlarmCount = loads('ALARM_COUNT', (alarmType: '1' | '2', customerId: Id) => ({
  url: '/bff/zt/rest/alarmCount',
  body: { customerId, alarmType },
  isQuiet: true,
}))

const alarmList = (body: AlarmListQuery) => ({
  url: '/bff/zt/rest/getAlarmList',
  body,
  isQuiet: true,
})

export const loadAlarmList = loads('ALARM_LIST', alarmList)
/** The same, past what is remembered. */
export const loadAlarmListAgain = loadsFresh('ALARM_LIST', alarmList)

/** The tickets that were made for these alarms. */
export const loadAllTickets = loadsFresh(
  'ALARM_TICKET',
  (alarmKeys: readonly string[], alarmType: AlarmKind) => ({
    url: '/bff/zt/rest/ticket/pageList',
    body: {
      owners: alarmKeys.map(ownerId => ({ ownerType: 2, ownerId })),
      alarmType,
      pageNo: 1,
      pageSize: 9999,
    },
    isQuiet: true,
  }),
)

export const loadAlarmCodes = loads('ALARM_CODES', () => ({ url: '/bff/zt/rest/getAlarmCodes' }))

export type Resolution = {
  readonly reset_type: 1
  readonly uniqueid?: string | null
  readonly alarmId: Id
  readonly device_id?: Id | null
  readonly parameter_id?: Id | null
  readonly code?: Id | null
  /** Seconds since 1970. */
  readonly reset_time: number
  readonly reset_value: string
  readonly reset_description: string
  readonly update_user?: string
}

export const resolveAlarm = writes('ALARM_RESOLVE', (body: Resolution) => ({
  url: '/bff/zt/rest/resolveAlarm',
  body,
  // The body holds the time of the tap, which differs between two tries.
  work: String(body.alarmId),
  async find() {
    const info = await askService<AlarmInfo | null>('getAlarmInfo', { id: body.alarmId })
    return info?.resetTime ? true : undefined
  },
}))
