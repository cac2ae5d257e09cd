import {
  contentOf,
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_LOG_UPDATE,
  TICKET_TYPE_SAVE_SIGN_BZ,
  type QueuedOperation,
} from './queuedOperation'
import { sentAs, WORK_ORDER_CHANGES } from './sentChanges'

const LOG_OPERATION: Readonly<Record<number, number>> = {
  [TICKET_LOG_ADD]: 1,
  [TICKET_LOG_UPDATE]: 2,
  [TICKET_LOG_DELETE]: 3,
}

const kindOf = (row: QueuedOperation) => sentAs(WORK_ORDER_CHANGES, row)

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

const ENTRIES = {
  log: logEntry,
  content: contentEntry,
  submission: ({ operation_time: AuthDateTime }: QueuedOperation) => ({
    OperationType: 2,
    Payload: { AuthDateTime },
  }),
  closure: ({ operation_time: CloseDateTime }: QueuedOperation) => ({
    OperationType: 4,
    Payload: { CloseDateTime },
  }),
} as const

/** A queued change of a work order in the form in which the service takes several. */
function toUploadEntry(row: QueuedOperation) {
  const kind = kindOf(row)
  if (kind === 'signature') throw new Error('A signature goes by itself.')
  return ENTRIES[kind](row)
}

type Rows = readonly QueuedOperation[]

const isSignature = (row: QueuedOperation): boolean => kindOf(row) === 'signature'

/** The duty chief has closed the order with a conclusion. */
const hasConclusion = (row: QueuedOperation): boolean =>
  kindOf(row) === 'closure' && Boolean(row.new_content)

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
