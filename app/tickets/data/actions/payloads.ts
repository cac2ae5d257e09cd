import type { Id } from '@/app/core/common/id'
import type {
  InspectionMainItem,
  InspectionSubItem,
  PictureEntry,
  ServerTicket,
  TicketLog,
} from '@/app/tickets/data/ticketRecords'

/*
 * What the ticket actions carry for their slices. A network action's `body`, `data` and further
 * fields come back in its request, its success and its failure.
 */

// The lists of a day

/** Three lists of work orders, and the day's logbook tickets. */
export type ListBucket = 'todayData' | 'lastData' | 'futureData' | 'service'

/** `body` of a list or a download; days are "YYYY-MM-DD". */
export type DayRequest = {
  readonly SearchDate?: string
  readonly CurrentPage?: number
  readonly ItemsPerPage?: number
  readonly [field: string]: unknown
}
/** `body` of the request for the days that have tickets. */
export type DayCountRequest = { readonly BeginDate: string; readonly EndDate: string }

export type DayChange = { readonly typeTicketTask: ListBucket; readonly searchDate: string }
export type PageTurn = { readonly typeTicketTask: ListBucket; readonly isFirstPage?: boolean }
export type FoldChange = {
  readonly type: ListBucket
  /** The section's place in its list. */
  readonly index: number
  readonly isFold: boolean
}

// Pictures, logs and messages

export type PickedPicture = { readonly uri: string; readonly filename?: string }

/**
 * New pictures get ids made of the ticket, the user and the action's `time`; a held one is found by
 * its `PictureId`.
 */
export type PictureChange =
  | {
      readonly type: 'image'
      readonly action: 'add'
      readonly ticketId: Id
      readonly userId: Id
      readonly value: readonly PickedPicture[]
    }
  | {
      readonly type: 'image'
      readonly action: 'uploaded' | 'delete'
      readonly value: PictureEntry
    }

/** An edit in the editor of a log or a message; "init" opens it, with `old` on what stands. */
export type DraftChange =
  | { readonly type: 'init'; readonly ticketId: Id; readonly old?: TicketLog | null }
  | { readonly type: 'content'; readonly value: string }
  | PictureChange

/** What the editors send: a new log or message, or the changed record of one. */
export type LogDraft = {
  readonly Id?: Id
  readonly TicketId: Id
  readonly Content?: string
  readonly Pictures?: readonly PictureEntry[]
  /** 1 new or being saved, 2 saved, 3 failed. */
  readonly isPosting?: 1 | 2 | 3
  readonly [field: string]: unknown
}

// Inspections

/** A main item that takes the place of the one at `index`. */
export type InspectionItemChange = { readonly index: number; readonly item: InspectionMainItem }
export type PatrolItemChange = {
  readonly mainItemsIndex: number
  readonly data: InspectionMainItem
}

/** An edit of a sub-item's remark; "reset" brings back the sub-item as it was. */
export type RemarkChange = { readonly mainIndex: number; readonly subIndex: number } & (
  | { readonly type: 'content'; readonly value: string }
  | { readonly type: 'reset'; readonly value: InspectionSubItem }
  | { readonly type: 'submit' }
  | PictureChange
)

/** `body` of a signature: the picture as Base64 text; type 1 is the chief operator's. */
export type SignatureBody = {
  readonly ticketId: Id
  readonly content: string
  readonly signatureType: 0 | 1
}

// The form of a work order

export type ExecutorEntry = {
  readonly userId: Id
  readonly userName?: string
  readonly [field: string]: unknown
}

/** An asset as the form's picker gives it, or as a maintenance plan does. */
export type AssetEntry =
  | {
      readonly assetId: Id
      readonly assetName?: string
      readonly assetType?: Id
      readonly locationId?: Id
      readonly locationName?: string
      readonly locationType?: Id
    }
  | { readonly Id: Id; readonly Name?: string }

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
  readonly hierarchyId: Id
  readonly hierarchyName: string
  readonly hierarchyType?: Id
  readonly locationId?: Id
  readonly locationName?: string
  readonly locationType?: Id
  readonly [field: string]: unknown
}
export type PlanOfTicket = {
  readonly Content?: string
  readonly AssetMaintains?: readonly { readonly HierarchyId: Id; readonly HierarchyName: string }[]
  readonly [field: string]: unknown
}
/** How long the work may take; unit "1" is hours, "2" is days. */
export type TimeEstimate = { readonly unit: '1' | '2'; readonly value: number }

/** A work order as the newer ticket service sends it. */
export type EditedTicket = {
  readonly id: Id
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
  readonly documents?: readonly unknown[] | null
  readonly extensionProperties?: {
    readonly duration?: TimeEstimate
    readonly attachments?: readonly AttachmentEntry[] | null
    readonly [field: string]: unknown
  } | null
  readonly [field: string]: unknown
}

type CurrentCustomer = { readonly Id: Id }

/** How the form begins. */
export type FormStart =
  | { readonly type: 'createNormalTicket'; readonly value: { readonly customer: CurrentCustomer } }
  | {
      readonly type: 'createAlarmTicket'
      readonly value: { readonly customer: CurrentCustomer; readonly alarm: AlarmOfTicket }
    }
  | {
      readonly type: 'createPlanTicket'
      readonly value: {
        readonly customer: CurrentCustomer
        readonly plan: PlanOfTicket
        readonly startTime: string
      }
    }
  | {
      readonly type: 'editNormalTicket'
      readonly value: {
        readonly customer: { readonly CustomerId: Id }
        readonly ticket: EditedTicket | ServerTicket
      }
    }

type DateInput = string | number | Date

/** While a work order is created, its start and its end push each other; in an edit they don't. */
export type FormChange =
  | {
      readonly type: 'StartTime' | 'EndTime'
      readonly value: DateInput
      readonly isCreate: boolean
    }
  | { readonly type: 'Title' | 'Content'; readonly value: string }
  | { readonly type: 'TicketType'; readonly value: number }
  | { readonly type: 'SysClass'; readonly value: Id }

/** "init" fills the picker, "select" ticks or unticks in it, "save" gives the form its choice. */
export type UserSelectChange =
  | { readonly type: 'init' | 'save'; readonly value: readonly ExecutorEntry[] }
  | { readonly type: 'select'; readonly value: ExecutorEntry }

/** "save" brings the chosen assets to the form; the others work in the tree of buildings. */
export type AssetSelectChange =
  | { readonly type: 'save' | 'assetInit'; readonly value: readonly AssetEntry[] }
  | { readonly type: 'assetRange'; readonly value: { readonly Id: Id } }
  | {
      readonly type: 'assetSelect'
      readonly value: {
        readonly rowData: { readonly Id: Id; readonly Name?: string }
        readonly sectionId: number
        readonly rowId: number
      }
    }

export type AttachmentChange =
  | {
      readonly updateType: 'add' | 'complete' | 'error' | 'delete'
      readonly data: AttachmentEntry
    }
  | {
      readonly updateType: 'progress'
      readonly data: { readonly key: string; readonly progress: string }
    }

// The filter

/** Statuses and types are places in the form's lists; a logbook ticket's building is a customer. */
export type FilterChange =
  | { readonly type: 'ticketStrId'; readonly value: string }
  | { readonly type: 'StartTime' | 'EndTime'; readonly value: DateInput }
  | { readonly type: 'status' | 'types'; readonly value: number }
  | { readonly type: 'building'; readonly value: Id }

export type FilterPageTurn = { readonly isFirstPage?: boolean }
export type FilterFoldChange = { readonly index: number; readonly isFold: boolean }

/** `body` of a page of results; the rest of it are the filter's own values. */
export type FilterRequest = { readonly CurrentPage: number; readonly [field: string]: unknown }

// Logbook tickets

export type ServiceTask = {
  readonly IsIgnored?: boolean
  readonly ItemInfo?: Readonly<Record<string, unknown>> | null
  readonly [field: string]: unknown
}
/** A node of the older hierarchy: type 2 is a building, 3 a room, 4 a panel. */
export type LogbookNode = {
  readonly Id: Id
  readonly Name?: string
  readonly Type?: number
  readonly SubType?: number
  readonly IsAsset?: boolean
  readonly Children?: readonly LogbookNode[] | null
  readonly [field: string]: unknown
}
/** A quick inspection of one asset, with a fixed set of tasks. */
export type ServiceTicket = {
  readonly Id: Id
  readonly Status?: number
  readonly AssetId?: Id
  readonly ReportId?: Id
  readonly CreateUser?: Id
  readonly ExecuteUsers?: readonly { readonly Id: Id; readonly [field: string]: unknown }[]
  readonly Content?: Readonly<Record<string, ServiceTask>>
  readonly HierarchyList?: readonly LogbookNode[]
  readonly [field: string]: unknown
}

export type IgnoreChange = { readonly key: string; readonly isIgnore: boolean }
