import { isRecord, parseJson } from '@/app/core/common/json'
import type { Fields } from './recordForms'

export const TICKET_STATUS_CHANGE = 1
export const TICKET_CONTENT_CHANGE = 2
/** With further data, such as the place where the status was set. */
export const TICKET_STATUS_WITH_DATA = 3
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
  /** One of the codes above. */
  readonly operation_type: number
  /** "" where the change sets none. */
  readonly new_status: string | number | null
  readonly new_content: string | null
  /** A `SentMark` as JSON text, from the moment before it goes to the service. */
  readonly sent: string | null
}

/** The service may have taken a row whose answer got lost; this tells it apart. */
export type SentMark = {
  /** What in the service's ticket can't come from this row, since it was there before: ids, times or keys. */
  readonly before: readonly string[]
  /** The service has said that it has taken the row. */
  readonly isTaken?: boolean
}

export const markOf = ({ sent }: Pick<QueuedOperation, 'sent'>): SentMark | undefined =>
  sent ? (JSON.parse(sent) as SentMark) : undefined

export const isConfirmed = (row: Pick<QueuedOperation, 'sent'>): boolean =>
  markOf(row)?.isTaken === true

/** SQL: the service has not confirmed the row. */
export const IS_UNSENT = "coalesce(sent ->> 'isTaken', 0) = 0"

export const isLogChange = ({ operation_type: type }: Pick<QueuedOperation, 'operation_type'>) =>
  type === TICKET_LOG_ADD || type === TICKET_LOG_UPDATE || type === TICKET_LOG_DELETE

/** The record that a row carries; an empty one where it carries none. */
export function contentOf({ new_content }: Pick<QueuedOperation, 'new_content'>): Fields {
  const content = parseJson(new_content ?? '')
  return isRecord(content) ? content : {}
}

export type TicketTable = 'tickets' | 'service_tickets'
export type QueueTable = 'ticket_operation' | 'service_ticket_operation'
