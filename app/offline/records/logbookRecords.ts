import type { Id } from '@/app/core/common/id'

export type ServiceTask = {
  readonly IsIgnored?: boolean
  readonly HaveComments?: boolean
  readonly ItemInfo?: Readonly<Record<string, unknown>> | null
}

/** A node of the older hierarchy: type 2 is a building, 3 a room, 4 a panel. */
export type LogbookNode = {
  readonly Id: Id
  readonly Name?: string
  readonly Type?: number
  readonly SubType?: number
  readonly IsAsset?: boolean
  readonly Children?: readonly LogbookNode[] | null
}

/** A quick inspection of one asset, with a fixed set of tasks. */
export type ServiceTicket = {
  readonly Id: Id
  readonly Status?: number
  readonly Name?: string
  readonly AssetId?: Id
  readonly AssetName?: string
  readonly StartTime?: string | null
  readonly EndTime?: string | null
  readonly ReportId?: Id
  readonly CreateUser?: Id
  readonly ExecuteUsers?: readonly { readonly Id: Id; readonly [field: string]: unknown }[]
  readonly Content?: Readonly<Record<string, ServiceTask>>
  readonly HierarchyList?: readonly LogbookNode[]
}
