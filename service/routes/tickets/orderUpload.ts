/*
 * Replays changes that a phone made offline against one work order. Each entry is led by its
 * OperationType to the same functions that the online routes use, with the time it carries in
 * place of the present. The entries run in the order sent, so later ones build on earlier ones,
 * and they work on a copy that replaces the order's fields only at the end.
 */
import type { MainItem } from '../../estate/inspections'
import type { User } from '../../estate/users'
import type { WorkOrder } from '../../estate/workOrder'
import { refuse } from '../../feature'
import { close, saveItems, setSummary, submit } from './orderLife'
import { addLog, changeLog, deleteLog, type Entry } from './orderThreads'

/** One change that was made without a connection, with the time at which it was made. */
export type UploadEntry =
  | { readonly OperationType: 2; readonly Payload: { readonly AuthDateTime: string } }
  | {
      readonly OperationType: 3
      readonly Payload: {
        readonly UpdateDateTime: string
        /** The changed main items as JSON text. */
        readonly TicketExecutionResult?: string
        readonly Summary?: string
      }
    }
  | { readonly OperationType: 4; readonly Payload: { readonly CloseDateTime: string } }
  | {
      readonly OperationType: 5
      readonly Payload: {
        readonly OperateTime: string
        readonly OperationType: 1 | 2 | 3
        readonly TicketLogContent: Entry
      }
    }

function take(order: WorkOrder, user: User, entry: UploadEntry): void {
  switch (entry.OperationType) {
    case 2:
      return submit(order, user, entry.Payload.AuthDateTime)
    case 3: {
      const { UpdateDateTime, TicketExecutionResult, Summary } = entry.Payload
      // An entry without changed items still calls saveItems, with an empty list. Text that is not
      // JSON throws here, which ends the whole upload.
      const items = JSON.parse(TicketExecutionResult ?? '[]') as MainItem[]
      saveItems(order, user, items, UpdateDateTime)
      if (Summary !== undefined) setSummary(order, user, Summary)
      return
    }
    case 4:
      return close(order, user, '', entry.Payload.CloseDateTime)
    case 5: {
      const { OperateTime, OperationType, TicketLogContent: log } = entry.Payload
      // This inner OperationType picks the log action: 1 adds, 2 changes, 3 deletes. Deleting is
      // handled apart because it takes an id and no time.
      if (OperationType === 3) return deleteLog(order, user, log.Id)
      const write = OperationType === 1 ? addLog : changeLog
      write(order, user, log, OperateTime)
      return
    }
    default:
      throw refuse(400, 'There is no such operation.')
  }
}

/** Takes all changes, or none of them when one is refused. */
export function takeUpload(order: WorkOrder, user: User, entries: readonly UploadEntry[]): void {
  // If the third of five entries throws, the first two have touched only this copy.
  const changed = structuredClone(order)
  for (const entry of entries) take(changed, user, entry)
  // Copies into the existing object, so whoever holds the order, such as the route that then
  // answers it, sees the changes.
  Object.assign(order, changed)
}
