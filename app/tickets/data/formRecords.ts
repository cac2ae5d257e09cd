import type { Id } from '@/app/core/common/id'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { SignInfo } from '@/app/offline/records/jobRecords'

// A work order as the form that creates and edits it knows it

export type ExecutorEntry = {
  readonly userId: Id
  readonly userName?: string
  /** Id and name once more, in the records that an edit sends back. */
  readonly Id?: Id
  readonly RealName?: string
}

/** An asset, and the site where it stands. */
export type AssetEntry = {
  readonly assetId: Id
  readonly assetName?: string
  readonly assetType?: Id
  readonly locationId?: Id
  readonly locationName?: string
  readonly locationType?: Id
}

export type AttachmentEntry = {
  /** The storage key. */
  readonly key: string
  readonly name: string
  /** The file on this phone; the service's own attachments have none. */
  readonly uri?: string
  /** Such as "40%"; null when it is done. */
  readonly progress?: string | null
  readonly done?: boolean
  readonly error?: boolean | null
}

export type AlarmOfTicket = {
  readonly name: string
  readonly typeName: string
  /** Seconds since 1970. */
  readonly alarmTime: number
  readonly level: number
  readonly actualValue?: Id | null
  readonly thresholdValue?: Id | null
  readonly businessKey?: Id
  /** Whose alarm it is, where that is not the current customer. */
  readonly customerId?: Id
  readonly hierarchyId: Id
  readonly hierarchyName: string
  readonly hierarchyType?: Id
  readonly locationId?: Id
  readonly locationName?: string
  readonly locationType?: Id
}

export type PlanOfTicket = {
  readonly Id: Id
  readonly Content?: string
  readonly AssetMaintains?: readonly { readonly HierarchyId: Id; readonly HierarchyName: string }[]
}

/** How long the work may take; unit "1" is hours, "2" is days. */
export type TimeEstimate = { readonly unit: '1' | '2'; readonly value: number }

/** A work order as the newer ticket service sends it. */
export type EditedTicket = {
  readonly id: Id
  /** The older service knows it, and the newer one does not. */
  readonly isOlder?: boolean
  readonly ticketType?: number
  /** 10 while nobody has begun it. */
  readonly ticketState?: number
  /** The site. */
  readonly objectId?: Id
  readonly title?: string
  readonly content?: string
  readonly startTime?: string
  readonly endTime?: string
  readonly sysClass?: Id
  readonly assets?: readonly AssetEntry[] | null
  readonly executors?: readonly ExecutorEntry[] | null
  readonly extensionProperties?: {
    readonly duration?: { readonly unit: string; readonly value: number | string } | null
    readonly attachments?: readonly AttachmentEntry[] | null
    readonly signInfo?: SignInfo | null
  } | null
}

/** A work order in the form that creates or edits it. */
export type TicketForm = {
  readonly customerId: Id
  readonly ticketType: number
  readonly title: string
  readonly content: string
  /** "YYYY-MM-DD HH:mm", or a day alone; "" until the form is filled. */
  readonly startTime: string
  /** The place in the list of systems, from 1 on. */
  readonly sysClass: Id
  readonly assets: readonly AssetEntry[]
  readonly executors: readonly ExecutorEntry[]
  /** The alarm that it is made for, or "". */
  readonly ownerId: Id
  /** Absent when the edited record says nothing about them. */
  readonly attachments?: readonly AttachmentEntry[]
  /** What lies below the site of the edited work order, where the hierarchy does not tell. */
  readonly belowSite?: readonly HierarchyNode[]
  /** The screen that has filled it: another one can lie above that. */
  readonly screenId?: string
}

/** What an edit can send back. */
export type EditedFields = Pick<
  TicketForm,
  'ticketType' | 'title' | 'content' | 'startTime' | 'assets' | 'executors' | 'attachments'
>
/** The form takes each of these from the work order: an edit would empty one that was left out. */
export type FilledFields = {
  readonly [Field in keyof Required<EditedFields>]: EditedFields[Field]
}

type ExtensionProperties = {
  readonly duration: TimeEstimate
  readonly attachments?: readonly Pick<AttachmentEntry, 'key' | 'name'>[]
}

/** Times are "YYYY-MM-DD HH:mm:ss". */
export type NewTicket = {
  readonly ticketType: number
  readonly title: string
  readonly content: string
  readonly startTime: string
  readonly endTime: string
  readonly sysClass: string
  readonly assets: readonly AssetEntry[]
  readonly executors: readonly ExecutorEntry[]
  /** The site. */
  readonly objectId?: Id
  readonly objectType?: Id
  /** The alarm that it is made for, or "". */
  readonly ownerId: Id
  readonly ownerType: number
  readonly customerId: Id
  readonly extensionProperties: ExtensionProperties
}

/** What an edit may change depends on the type of the work order and on how far it is. */
export type ChangedTicket = Pick<NewTicket, 'endTime' | 'executors' | 'extensionProperties'> &
  Partial<Pick<NewTicket, 'title' | 'content' | 'startTime' | 'assets'>> & { readonly id: Id }

/** A work order that gets other executors, or another time. */
export type DispatchedTicket = {
  readonly Id: Id
  readonly Executors: readonly { readonly UserId: Id }[]
  readonly Assets: readonly { readonly HierarchyId: Id }[]
  readonly StartTime?: string
  readonly EndTime?: string
  readonly Content?: string
  readonly Title?: string
  readonly TicketType?: number
  readonly CustomerId?: Id
  readonly SysClass?: Id
}
