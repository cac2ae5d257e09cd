import {
  contentOf,
  isLogChange,
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_LOG_UPDATE,
  TICKET_TYPE_SAVE_SIGN,
  TICKET_TYPE_SAVE_SIGN_BZ,
  type QueuedOperation,
} from './queuedOperation'

const LOG_OPERATION: Readonly<Record<number, number>> = {
  [TICKET_LOG_ADD]: 1,
  [TICKET_LOG_UPDATE]: 2,
  [TICKET_LOG_DELETE]: 3,
}
const SUBMITTED = 4
const CLOSED = 3

function logEntry(row: QueuedOperation) {
  const { Id, localCreate: _, amap, ...log } = contentOf(row)
  const isNew = row.operation_type === TICKET_LOG_ADD
  const TicketLogContent = isNew
    ? { TicketId: log.TicketId, Content: log.Content, Pictures: log.Pictures, ...(amap as object) }
    : { Id, ...log }
  const OperationType = LOG_OPERATION[row.operation_type]
  return {
    OperationType: 5,
    Payload: { OperateTime: row.operation_time, OperationType, TicketLogContent },
  }
}

function contentEntry(row: QueuedOperation) {
  // What did not change is not there; a summary that was emptied is "".
  const { update, summary } = contentOf(row)
  const Payload = {
    UpdateDateTime: row.operation_time,
    TicketExecutionResult: update ? JSON.stringify(update) : undefined,
    Summary: summary,
  }
  return { OperationType: 3, Payload }
}

/** A queued change of a work order in the form in which the service takes several. */
function toUploadEntry(row: QueuedOperation) {
  if (isLogChange(row)) return logEntry(row)
  if (row.operation_type === 2) return contentEntry(row)
  return Number(row.new_status) === SUBMITTED
    ? { OperationType: 2, Payload: { AuthDateTime: row.operation_time } }
    : { OperationType: 4, Payload: { CloseDateTime: row.operation_time } }
}

type Rows = readonly QueuedOperation[]

const isSignature = ({ operation_type: type }: QueuedOperation): boolean =>
  type === TICKET_TYPE_SAVE_SIGN || type === TICKET_TYPE_SAVE_SIGN_BZ

/** The duty chief has closed the order with a conclusion. */
const hasConclusion = ({ operation_type, new_status, new_content }: QueuedOperation): boolean =>
  operation_type === 1 && Number(new_status) === CLOSED && Boolean(new_content)

/** Signatures go before all else. They and a conclusion have roads of their own. */
export function firstRequest(rows: Rows): Rows {
  const signature = rows.find(isSignature)
  if (signature) return [signature]
  const conclusion = rows.findIndex(hasConclusion)
  return conclusion < 0 ? rows : rows.slice(0, Math.max(conclusion, 1))
}

/** The request that takes these changes of one order, chosen by `firstRequest`. */
export function requestOf(ticketId: string, rows: Rows): { url: string; body: unknown } {
  const row = rows[0]!
  const path = '/qoxapi/api/tickets'
  if (isSignature(row)) {
    const signatureType = row.operation_type === TICKET_TYPE_SAVE_SIGN_BZ ? 1 : 0
    return { url: `${path}/sign`, body: { ticketId, content: row.new_content, signatureType } }
  }
  if (hasConclusion(row))
    return { url: `${path}/close`, body: { id: ticketId, content: row.new_content } }
  const url = `${path}/submit/${encodeURIComponent(ticketId)}`
  return { url, body: rows.map(toUploadEntry) }
}
