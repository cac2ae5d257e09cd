import type { Id } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'
import type { ServiceTask, ServiceTicket } from '@/app/offline/records/logbookRecords'

/** What the executor records, and what the reviewer says about it. */
export type Noted<T> = { readonly Value?: T | null; readonly Comment?: string | null }

/** A storage key or, until the service has the picture, its file on this phone. */
export type LogPicture = string | { readonly PictureId: string; readonly uri?: string | null }

/** What was found at one place. */
export type InspectionLog = {
  readonly RiskDescription?: Noted<string> | null
  /** "" for a finding without a risk. */
  readonly RiskHarm?: Noted<string> | null
  readonly Suggestion?: Noted<string> | null
  /** The names from the building down to the place. */
  readonly Location?: Noted<string> | null
  /** 3 is high, 1 is low; null for a finding without a risk. */
  readonly Priority?: Noted<number> | null
  readonly Images?: Noted<readonly LogPicture[]> | null
  readonly LocationId?: Id | null
  /** The risk is none of the known ones. */
  readonly IsCustom?: boolean
}

export const SETTING_PICTURES = {
  LowVoltageInImage: '低压进线断路器定值',
  LowVoltageOutImage: '低压出线断路器铭牌',
  TransformerImage: '变压器铭牌',
  CtImage: 'CT变比',
} as const
export type SettingPicture = keyof typeof SETTING_PICTURES

/** How the protection of one side is set. */
export type ProtectionSettingLog = {
  readonly IOvercurrent?: Noted<number> | null
  readonly TOvercurrent?: Noted<number> | null
  readonly OvercurrentCurve?: Noted<number> | null
  readonly IQuickBreak?: Noted<number> | null
  readonly TQuickBreak?: Noted<number> | null
  readonly QuickBreakCurve?: Noted<number> | null
  readonly Suggestion?: Noted<string> | null
  /** Of the low-voltage side only. */
  readonly Images?: Noted<Readonly<Partial<Record<SettingPicture, LogPicture | null>>>> | null
}

/** What is recorded in a task. Each kind has some of these. */
export type ServiceTaskItemInfo = {
  /** The chosen options in the service's order, null while there is none. */
  readonly MaintenanceInfo?: Readonly<Record<string, number | null>> | null
  readonly InspectionInfoList?: readonly InspectionLog[] | null
  readonly HighVoltageConstantValueInfo?: ProtectionSettingLog | null
  readonly LowVoltageConstantValueInfo?: ProtectionSettingLog | null
}

export type ServiceTicketContent = Readonly<Record<string, ServiceTask>>

/** By their keys, in the service's order. */
export const tasksOf = (content: ServiceTicketContent | null | undefined) =>
  Object.entries(content ?? {}).filter(([, task]) => isRecord(task))

export function infoOf(task: ServiceTask | undefined): ServiceTaskItemInfo {
  const info = (task?.ItemInfo ?? {}) as ServiceTaskItemInfo
  const { InspectionInfoList: logs } = info
  return logs ? { ...info, InspectionInfoList: logs.filter(isRecord) } : info
}

export type Person = {
  readonly Id: Id
  readonly RealName?: string | null
  /** The storage key of the picture. */
  readonly Photo?: string | null
  readonly Phone?: string | null
}

/** The fields of a logbook ticket that its own screens read beside the shared ones. */
export type ServiceTicketRecord = ServiceTicket & {
  readonly TicketNum?: string
  readonly IsUrgent?: boolean
  readonly CustomerLocation?: string
  readonly CreateTime?: string | null
  readonly CreateUserName?: string
  readonly ExecuteUsers?: readonly Person[] | null
  readonly RejectUser?: Person | null
  readonly RejectReason?: string | null
  readonly RejectTime?: string | null
  /** When this phone got its copy; the service's own answers have none. */
  readonly DownloadTime?: string
}

/** Not those of a work order. */
export const SERVICE_STATUS = {
  notStarted: 1,
  executing: 2,
  submitted: 3,
  rejected: 4,
  closed: 5,
} as const
