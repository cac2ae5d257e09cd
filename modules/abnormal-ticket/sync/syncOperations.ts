import {
  isLogChange,
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_LOG_UPDATE,
  contentOf,
  type QueuedOperation,
} from '@/app/offline/queuedOperation'
import { SYNC_OPERATION } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import { STATE } from '@/modules/ticket-kit/records/codes'
import type { ModuleSessionValues } from '@/modules/ticket-kit/service/moduleSession'

/** The service's code for each state that a user can set. */
const STATE_OPERATION: Readonly<Record<string, number>> = {
  [STATE.inProgress]: SYNC_OPERATION.start,
  [STATE.submitted]: SYNC_OPERATION.submit,
  [STATE.completed]: SYNC_OPERATION.approve,
  [STATE.ignored]: SYNC_OPERATION.ignore,
}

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
  const isLog = isLogChange(row)
  return {
    userId,
    userName,
    ticketId: row.ticket_id,
    operationType: isLog ? SYNC_OPERATION.log : STATE_OPERATION[String(row.new_status)],
    operationTime: row.operation_time,
    ...(isLog && { ticketLog: logOperation(row) }),
  }
}
