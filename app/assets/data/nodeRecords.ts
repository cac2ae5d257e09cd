import type { Id } from '@/app/core/common/id'
import type { PhotoRecord } from '@/app/media/viewer/photos'

export const NODE_TYPE = { building: 2, room: 3, panel: 4, device: 5, circuit: 200 } as const
export const FLOOR = 8
export const SWITCH_BOX = 70

/** A node as others hand it on. What comes from a parent's link may lack its kind. */
export type LogbookHierarchyNode = {
  readonly Id: Id
  readonly Name?: string | null
  readonly Type?: number | null
  readonly SubType?: number | null
  readonly IsAsset?: boolean | null
  readonly BuildingId?: Id | null
  readonly BuildName?: string | null
}

/** A reading that somebody has entered; null where nobody has. */
export type Entered = Id | null

export type RoomEnvironment = {
  readonly IndoorTemperature?: Entered
  readonly IndoorHumidity?: Entered
  readonly IndoorDustDegree?: Entered
  readonly RoomId: Id
}

export type PanelEnvironment = {
  readonly BusLineTemperature?: Entered
  readonly InpanelTemperature?: Entered
  readonly InpanelHumidity?: Entered
  readonly InpanelDustDegree?: Entered
  readonly PanelId: Id
}

export type Statistic = {
  readonly Key: string
  readonly Value?: Entered
  readonly Unit?: string | null
}

/** A document of a node; those without a `FileType` have an id, and maybe no storage key. */
export type AssetDocument = PhotoRecord & {
  readonly Id?: Id
  readonly FileType?: Id | null
}

/** What the service says of a node of any kind. */
export type NodeReply = {
  readonly Name?: string | null
  readonly ParentId?: Id | null
  readonly ParentName?: string | null
  readonly ParentType?: number | null
  readonly ParentSubType?: number | null
  readonly IsLogbook?: Id | null
  readonly LogoKey?: string | null
  readonly SingleLineDiagrams?: readonly AssetDocument[] | null
  readonly SceneLogs?: readonly unknown[] | null
  readonly RunningTicketsCount?: number | null
  readonly HistoryTicketsCount?: number | null
  readonly StatisticData?: {
    readonly BasicStatistic?: readonly Statistic[] | null
    readonly DeviceStatistic?: readonly Statistic[] | null
  } | null
}
