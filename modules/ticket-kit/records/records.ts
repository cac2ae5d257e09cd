/** One step of a ticket's history. */
export type OperateLog = {
  readonly userId?: number
  readonly userName?: string
  /** One of `HISTORY`, or another code of the service. */
  readonly operationType: number
  readonly operationDescription?: string
  /** Why a ticket was rejected. */
  readonly content?: string | null
  readonly createTime: string
}

export type TicketExecutor = { readonly userId: number; readonly userName?: string }

/** What all tickets have. Times are "YYYY-MM-DD HH:mm:ss" unless they say otherwise. */
export type TicketRecord = {
  /** Up to 18 digits: too many for a number. */
  readonly id: string
  readonly ticketCode?: string
  readonly title?: string
  readonly ticketType?: number
  readonly ticketState?: number
  /** The node of the hierarchy to which it belongs. */
  readonly objectId?: string
  readonly startTime?: string
  readonly endTime?: string
  readonly isExpired?: boolean
  readonly executors?: readonly TicketExecutor[] | null
  readonly createUser?: number
  readonly createUserName?: string
  /** With milliseconds and zone. */
  readonly createTime?: string
  /** Newest first. */
  readonly ticketOperateLogs?: readonly OperateLog[] | null

  /** The names on the way to its node, joined by "/". The list finds them. */
  readonly locationInfo?: string
}
