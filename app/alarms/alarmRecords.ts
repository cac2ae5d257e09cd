import type { Id } from '@/app/core/common/id'

/** Two families: what a measured value raises, and what breaks off the connection to it. */
export const AlarmType = { yw: 2, tx: 1 } as const
export type AlarmKind = (typeof AlarmType)[keyof typeof AlarmType]

export const STATUS = { active: 1, resolved: 2 } as const

type Named = { readonly id?: Id | null; readonly name?: string | null }

/** Times are seconds since 1970. */
export type AlarmRecord = {
  readonly id: Id
  readonly uniqueId?: string | null
  /** What tickets know the alarm by. */
  readonly businessKey?: string | null
  readonly businessStatus?: number | null
  readonly alarmType?: number | null
  /** 3 high, 2 middle, 1 low. */
  readonly level?: number | null
  /** The alarm's code; 501 is a device that is offline. */
  readonly type?: Id | null
  readonly typeName?: string | null
  /** What was measured. */
  readonly name?: string | null
  readonly actualValue?: Id | null
  /** Sometimes the text "null". */
  readonly enUnit?: string | null
  readonly thresholdValue?: Id | null
  readonly alarmTime?: number | null
  readonly deviceId?: Id | null
  readonly deviceName?: string | null
  readonly subjectName?: string | null
  readonly gatewayName?: string | null
  readonly parameterId?: Id | null
  readonly hierarchyId?: Id | null
  readonly hierarchyName?: string | null
  readonly hierarchies?: readonly (Named | null)[] | null
  readonly locationId?: Id | null
  readonly locationName?: string | null
  /** Whose alarm it is, where the record says so. */
  readonly customerId?: Id | null
  readonly locations?: readonly (Named | null)[] | null
} & TicketLink

/** Absent until the tickets of the list have been looked up. */
export type TicketLink = {
  readonly hasTicket?: boolean
  readonly ticketId?: string
  readonly createUserName?: string | null
  readonly createTime?: number
}

/** `resetType` of an alarm that a user has resolved. */
export const BY_USER = 1

/** How an alarm ended. */
export type AlarmInfo = {
  /** `BY_USER`, or else by itself. */
  readonly resetType?: number | null
  readonly resetTime?: number | null
  readonly updateUser?: string | null
}

export type AlarmCode = { readonly type: string; readonly code: Id }

export type AlarmFilterValues = {
  readonly startTime?: number
  readonly endTime?: number
  readonly level?: readonly number[]
  readonly type?: readonly Id[]
}

export type AlarmListQuery = AlarmFilterValues & {
  readonly businessStatus: number
  readonly businessType: AlarmKind
  readonly customerId?: Id
  readonly sortField: 'eventTime'
  readonly sortType: 'desc'
  readonly pageIndex: number
  readonly pageSize: number
}
