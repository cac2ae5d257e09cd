import dayjs from 'dayjs'
import { BY_USER, type AlarmInfo, type AlarmRecord } from '@/app/alarms/alarmRecords'
import { namesIn, subjectOf, unitOf } from '@/app/alarms/alarmRules'
import type { LogbookHierarchyNode } from '@/app/assets/data/nodeRecords'
import type { Id } from '@/app/core/common/id'

/** Something that happened to an alarm. */
export type LogEntry = {
  readonly Timestamp?: string | null
  readonly Content?: string | null
  readonly RealName?: string | null
}

/** Something that a circuit breaker has noted of its trip. */
type TripDetail = { readonly Key?: string | null; readonly Value?: string | null }

/** An alarm as the older service sends it. */
export type OlderAlarm = {
  readonly Code?: string | null
  /** 1 low, 2 middle, all else high. */
  readonly Level?: number | null
  readonly AlarmType?: number | null
  readonly AlarmTime?: string | null
  readonly AlarmUser?: string | null
  /** When it was resolved, and by whom; by nobody where the value is back to normal. */
  readonly SecureTime?: string | null
  readonly SecureUser?: string | null
  readonly Parameter?: string | null
  readonly ActualValue?: Id | null
  readonly ThresholdValue?: Id | null
  readonly Uom?: string | null
  readonly DeviceName?: string | null
  /** From the nearest place up to the site. */
  readonly Paths?: readonly (string | null)[] | null
  readonly TicketId?: Id | null
  readonly Status?: readonly (LogEntry | null)[] | null
  readonly TripDetails?: readonly (TripDetail | null)[] | null
  /** The node that it is about. */
  readonly AlarmHierarchy?: LogbookHierarchyNode | null
  readonly Customer?: { readonly Id: Id; readonly Name?: string | null } | null
  /** The record of the newer service that this one was made of. */
  readonly newer?: AlarmRecord
}

type NewerAlarm = AlarmRecord & AlarmInfo

const timeOf = (seconds?: number | null) =>
  seconds ? dayjs.unix(seconds).format('YYYY-MM-DDTHH:mm:ss') : undefined

function ofNewer(newer: NewerAlarm): OlderAlarm {
  return {
    Code: newer.typeName,
    Level: newer.level,
    AlarmType: newer.alarmType,
    AlarmTime: timeOf(newer.alarmTime),
    SecureTime: timeOf(newer.resetTime),
    // Some records name the service's own user where the value is back to normal.
    SecureUser: newer.resetType === BY_USER ? newer.updateUser : undefined,
    Parameter: newer.name,
    ActualValue: newer.actualValue,
    ThresholdValue: newer.thresholdValue,
    Uom: unitOf(newer),
    DeviceName: newer.deviceName || subjectOf(newer),
    Paths: [...namesIn(newer, 'hierarchies'), newer.locationName ?? ''].filter(Boolean),
    TicketId: newer.ticketId,
    newer,
  }
}

/** Both services answer the same question, each with a record of its own kind. */
export const toOlderAlarm = (record: OlderAlarm | NewerAlarm): OlderAlarm =>
  'id' in record ? ofNewer(record) : (record as OlderAlarm)

/** As the alarm tab knows it, for the form of work orders. */
export function toAlarmRecord(alarm: OlderAlarm, id: Id): AlarmRecord {
  const { AlarmHierarchy: device, Paths } = alarm
  return (
    alarm.newer ?? {
      id,
      // Older alarms have no key beside their id.
      businessKey: String(id),
      name: alarm.Parameter,
      typeName: alarm.Code,
      level: alarm.Level,
      alarmTime: alarm.AlarmTime ? dayjs(alarm.AlarmTime).unix() : undefined,
      actualValue: alarm.ActualValue,
      thresholdValue: alarm.ThresholdValue,
      hierarchyId: device?.Id,
      hierarchyName: device?.Name,
      // The last of the paths is the customer.
      locationName: device?.BuildName || Paths?.at(-1),
      customerId: alarm.Customer?.Id,
    }
  )
}
