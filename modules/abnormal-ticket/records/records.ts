import type { TicketPicture } from '@/modules/ticket-kit/media/ticketPicture'
import type { JobFlow, SignInfo } from './jobRecords'

export type AbnormalTicketLog = {
  readonly id: string
  readonly ticketId: string
  readonly userId?: number
  readonly userName?: string
  readonly content?: string
  /** "YYYY-MM-DD HH:mm:ss", like all times here unless they say otherwise. */
  readonly createTime?: string
  readonly pictures?: readonly TicketPicture[] | null
  /** Written without a connection; the service does not know its id. */
  readonly localCreate?: boolean
}

/** One step of a ticket's history. */
export type AbnormalOperateLog = {
  readonly userId?: number
  readonly userName?: string
  /** One of `HISTORY`, or another code of the service. */
  readonly operationType: number
  readonly operationDescription?: string
  /** Why a ticket was rejected. */
  readonly content?: string | null
  readonly createTime: string
}

export type TicketAsset = {
  readonly assetId: number | string
  readonly assetType?: number
  readonly assetName?: string
  readonly locationId?: number | string
  readonly locationType?: number
  readonly locationName?: string
}

export type TicketExecutor = { readonly userId: number; readonly userName?: string }

/** A ticket as the service sends it. It has further fields, which a copy has to keep. */
export type AbnormalTicket = {
  /** Up to 18 digits: too many for a number. */
  readonly id: string
  readonly ticketCode?: string
  readonly title?: string
  readonly content?: string
  readonly ticketType?: number
  readonly ticketState?: number
  /** The node of the hierarchy to which it belongs. */
  readonly objectId?: string
  readonly startTime?: string
  readonly endTime?: string
  readonly isExpired?: boolean
  readonly assets?: readonly TicketAsset[] | null
  readonly executors?: readonly TicketExecutor[] | null
  readonly createUser?: number
  readonly createUserName?: string
  /** With milliseconds and zone. */
  readonly createTime?: string
  readonly extensionProperties?: {
    readonly attachments?: readonly { readonly key: string; readonly name: string }[] | null
    /** Unit "1" is hours, "2" days. */
    readonly duration?: { readonly unit: string; readonly value: number | string } | null
    readonly jobFlow?: JobFlow | null
    readonly signInfo?: SignInfo | null
  } | null
  readonly ticketLogs?: readonly AbnormalTicketLog[] | null
  /** Newest first. */
  readonly ticketOperateLogs?: readonly AbnormalOperateLog[] | null

  /** The names on the way to its node, joined by "/". The list finds them. */
  readonly locationInfo?: string
  /** When this phone's copy was taken. */
  readonly DownloadTime?: string
}
