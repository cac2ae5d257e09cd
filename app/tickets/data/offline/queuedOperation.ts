export const TICKET_LOG_ADD = 4
export const TICKET_LOG_UPDATE = 5
export const TICKET_LOG_DELETE = 6
/** The executor's signature, and the chief operator's. */
export const TICKET_TYPE_SAVE_SIGN = 7
export const TICKET_TYPE_SAVE_SIGN_BZ = 8

/** One change made offline, as it waits for the service. */
export type QueuedOperation = {
  readonly id: number
  readonly ticket_id: string
  readonly log_id: string | number | null
  /** "YYYY-MM-DD HH:mm:ss" */
  readonly operation_time: string
  /** 1 a status, 2 the content, 3 a status with further data, or one of the codes above. */
  readonly operation_type: number
  /** "" where the change sets none. */
  readonly new_status: string | number | null
  readonly new_content: string | null
}

export type TicketTable = 'tickets' | 'service_tickets'
export type QueueTable = 'ticket_operation' | 'service_ticket_operation'
