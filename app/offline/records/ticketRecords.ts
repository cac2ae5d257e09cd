import type { Id } from '@/app/core/common/id'
import type { PictureEntry } from '@/app/media/pictures/ticketPicture'

/** A work log, or a message, of a work order. */
export type TicketLog = {
  readonly Id: Id
  readonly TicketId: Id
  readonly Content?: string
  readonly Pictures?: readonly PictureEntry[]
  readonly CreateUser?: Id
  readonly CreateUserName?: string
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly UpdateTime?: string
  /** The author and the time of a message. */
  readonly UserName?: string
  readonly CreateTime?: string
  readonly Location?: string
  readonly LogType?: number
  /** Written without a connection; the id is the time in ms. */
  readonly localCreate?: boolean
}

export type InspectionSubItem = {
  readonly Name?: string
  readonly Content?: string
  readonly Result?: unknown
  /** The normal range of a reading, both ends included. */
  readonly MinValue?: number | string | null
  readonly MaxValue?: number | string | null
  readonly Unit?: string
  readonly Comment?: string
  readonly Pictures?: readonly PictureEntry[]
}
export type InspectionMainItem = {
  readonly Name?: string
  readonly ValueType?: unknown
  readonly SubItems?: readonly InspectionSubItem[]
}
/** The first element holds everything. */
export type InspectionContent = readonly {
  readonly MainItems?: readonly InspectionMainItem[]
}[]

export const TICKET_TYPE = {
  planned: 1,
  alarm: 2,
  accompanying: 3,
  onSite: 4,
  proposal: 5,
  inspection: 6,
  rushRepair: 7,
  diagnosis: 9,
  behaviour: 10,
  maintenance: 15,
} as const

export const TICKET_STATUS = {
  notStarted: 1,
  executing: 2,
  closed: 3,
  submitted: 4,
  awaitingDispatch: 5,
  rejected: 9,
} as const

export type TicketAsset = {
  readonly HierarchyId: Id
  readonly HierarchyName?: string
  readonly HierarchyType?: number
  readonly SubType?: number
  readonly IsAsset?: boolean
  readonly Lat?: number | null
  readonly Lng?: number | null
}
export type TicketExecutor = {
  readonly UserId: Id
  readonly UserName?: string
  readonly UserRoleName?: string
}

/** A work order as the older ticket service sends it. */
export type ServerTicket = {
  readonly Id: Id
  readonly TicketNum?: string
  readonly Title?: string
  readonly TicketType?: number
  readonly Status?: number
  readonly UserTicketStatus?: number
  /** It awaits acceptance. */
  readonly IsDJD?: boolean
  readonly IsUrgent?: boolean
  /** The description; of an inspection, its content as JSON text. */
  readonly Content?: string
  readonly InspectionContent?: InspectionContent
  readonly StartTime?: string
  readonly EndTime?: string
  readonly ActualStartTime?: string
  readonly ActualEndTime?: string
  readonly SysClass?: Id
  readonly Assets?: readonly TicketAsset[] | null
  readonly Executors?: readonly TicketExecutor[] | null
  readonly ExecutorNames?: readonly string[] | null
  readonly CreateUser?: Id
  readonly CreateUserName?: string
  readonly CreateTime?: string
  readonly RejectReason?: string
  readonly RejectUser?: { readonly RealName?: string; readonly Photo?: string } | null
  readonly RejectTime?: string
  readonly BuildingNames?: readonly string[]
  readonly CustomerId?: Id
  readonly CustomerName?: string
  readonly Logs?: readonly TicketLog[] | null
  readonly Discusses?: readonly TicketLog[] | null
  readonly IsRead?: boolean
  readonly Summary?: string
  readonly ChiefOperatorConductResult?: string
  /** Storage keys of the signatures; without a connection, the pictures as "data:" addresses. */
  readonly SignFilePath?: string
  readonly ChiefOperatorSignFilePath?: string
  readonly Documents?: readonly TicketDocument[]
  readonly extensionProperties?: unknown
  readonly isFinishing?: boolean
  readonly isFutureTask?: boolean
  /** When it was downloaded for work without a connection ("YYYY-MM-DD HH:mm:ss"). */
  readonly DownloadTime?: string
}

export type TicketDocument = {
  readonly DocumentName: string
  /** The storage key; older documents have only their id. */
  readonly OssKey?: string
  readonly DocumentId?: Id
  /** In bytes. */
  readonly Size?: number
}
