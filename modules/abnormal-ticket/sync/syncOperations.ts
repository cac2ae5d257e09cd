import {
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_LOG_UPDATE,
  contentOf,
  type QueuedOperation,
} from '@/app/offline/queuedOperation'
import { ABNORMAL_TICKET_CHANGES, sentAs } from '@/app/offline/sentChanges'
import { SYNC_OPERATION } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import type { ModuleSessionValues } from '@/modules/ticket-kit/service/moduleSession'

const LOG_OPERATION: Readonly<Record<number, number>> = {
  [TICKET_LOG_ADD]: 1,
  [TICKET_LOG_UPDATE]: 2,
  [TICKET_LOG_DELETE]: 3,
}

function logOperation(row: QueuedOperation) {
  const { localCreate: _, pictures, ...log } = contentOf(row) as unknown as AbnormalTicketLog
  const isNew = row.operation_type === TICKET_LOG_ADD
  return {
    ...log,
    // The service gives a new log an id of its own.
    id: isNew ? undefined : log.id,
    pictures: (pictures ?? []).map(({ key, name }) => ({ key, name })),
    operationType: LOG_OPERATION[row.operation_type],
  }
}

/** A queued change in the form in which the service takes it, from whoever works here now. */
export function toSyncOperation(
  row: QueuedOperation,
  { userId, userName }: Pick<ModuleSessionValues, 'userId' | 'userName'>,
) {
  const kind = sentAs(ABNORMAL_TICKET_CHANGES, row)
  return {
    userId,
    userName,
    ticketId: row.ticket_id,
    operationType: SYNC_OPERATION[kind],
    operationTime: row.operation_time,
    ...(kind === 'log' && { ticketLog: logOperation(row) }),
  }
}
