import {
  contentOf,
  isLogChange,
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_LOG_UPDATE,
  type QueuedOperation,
} from './queuedOperation'

const LOG_OPERATION: Readonly<Record<number, number>> = {
  [TICKET_LOG_ADD]: 1,
  [TICKET_LOG_UPDATE]: 2,
  [TICKET_LOG_DELETE]: 3,
}
const SUBMITTED = 4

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

/** A queued change of a work order in the form in which the service takes it. */
export function toUploadEntry(row: QueuedOperation) {
  if (isLogChange(row)) return logEntry(row)
  if (row.operation_type === 2) return contentEntry(row)
  return Number(row.new_status) === SUBMITTED
    ? { OperationType: 2, Payload: { AuthDateTime: row.operation_time } }
    : { OperationType: 4, Payload: { CloseDateTime: row.operation_time } }
}
