import dayjs from 'dayjs'
import { BY_USER, type AlarmInfo, type AlarmRecord } from '@/app/alarms/alarmRecords'
import { subjectOf, unitOf } from '@/app/alarms/alarmRules'
import type { LogbookHierarchyNode } from '@/app/assets/data/nodeRecords'
import type { Id } from '@/app/core/common/id'

/** Something that happened to an alarm. */
export type LogEntry = {
  readonly Timestamp?: string | null
  readonly Content: string
  readonly RealName?: string | null
}

/** An alarm as the older service sends it. */
export type OlderAlarm = {
  readonly Code?: string
  /** 1 low, 2 middle, all else high. */
  readonly Level?: number
  readonly AlarmType?: number
  readonly AlarmTime?: string
  readonly AlarmUser?: string
  /** When it was resolved, and by whom; by nobody where the value is back to normal. */
  readonly SecureTime?: string | null
  readonly SecureUser?: string | null
  readonly Parameter?: string
  readonly ActualValue?: Id | null
  readonly ThresholdValue?: Id | null
  readonly Uom?: string | null
  readonly DeviceName?: string
  /** From the nearest place up to the site. */
  readonly Paths?: readonly string[] | null
  readonly TicketId?: Id | null
  readonly Status?: readonly LogEntry[] | null
  readonly TripDetails?: readonly { readonly Key: string; readonly Value: string }[] | null
  /** The node that it is about. */
  readonly AlarmHierarchy?: LogbookHierarchyNode | null
  readonly Customer?: { readonly Id: Id; readonly Name?: string } | null
  /** The record of the newer service that this one was made of. */
  readonly newer?: AlarmRecord
}

type NewerAlarm = AlarmRecord & AlarmInfo

const timeOf = (seconds?: number | null) =>
  seconds ? dayjs.unix(seconds).format('YYYY-MM-DDTHH:mm:ss') : undefined

function ofNewer(newer: NewerAlarm): OlderAlarm {
  const places = [...(newer.hierarchies ?? []), { name: newer.locationName }]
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
    Paths: places.flatMap(({ name }) => name || []),
    TicketId: newer.ticketId,
    newer,
  }
}

/** Both services answer the same question, each with a record of its own kind. */
export const toOlderAlarm = (record: OlderAlarm | NewerAlarm): OlderAlarm =>
  'alarmTime' in record ? ofNewer(record) : (record as OlderAlarm)

/** As the alarm tab knows it, for the form of work orders. */
export function toAlarmRecord(alarm: OlderAlarm, id: Id): AlarmRecord {
  const { AlarmHierarchy: device, Paths } = alarm
  return (
    alarm.newer ?? {
      id,
      name: alarm.Parameter,
      typeName: alarm.Code,
      level: alarm.Level,
      alarmTime: alarm.AlarmTime ? dayjs(alarm.AlarmTime).unix() : undefined,
      actualValue: alarm.ActualValue,
      thresholdValue: alarm.ThresholdValue,
      hierarchyId: device?.Id,
      hierarchyName: device?.Name ?? undefined,
      locationName: Paths?.at(-1),
      customerId: alarm.Customer?.Id,
    }
  )
}
