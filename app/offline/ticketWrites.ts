import type { Id } from '@/app/core/common/id'
import { changeHeldLog, underServiceId } from './heldLogs'
import { forgetHeld, storeTickets } from './heldTickets'
import type { RunSql } from './offlineDatabase'
import { storeEpoch, writeOf } from './offlineWork'
import {
  IS_UNSENT,
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_LOG_UPDATE,
  type QueuedOperation,
  type QueueTable,
} from './queuedOperation'
import { isOwnChange, isOwnRecord, type Fields, type RecordForm } from './recordForms'
import { canBeSent } from './sentChanges'
import type { HeldChange, TicketChange } from './ticketChanges'
import { changeHeld, now, queueOperation, type NewOperation } from './ticketStatements'
import { markOfSending } from './upload/remainingWork'

const LOG_OPERATIONS = [TICKET_LOG_ADD, TICKET_LOG_UPDATE, TICKET_LOG_DELETE]
const QUEUE = 'ticket_operation'

const tablesOf = (isService: boolean) =>
  isService
    ? (['service_tickets', 'service_ticket_operation'] as const)
    : (['tickets', QUEUE] as const)

/** For a change that goes to the service by itself: the ticket as this phone holds it before. */
export type SentOn = object

async function queueChange(run: RunSql, form: RecordForm, change: NewOperation, sentOn?: SentOn) {
  const [queued] = await queueOperation(run, QUEUE, change)
  if (!sentOn) return
  const row = queued as unknown as QueuedOperation
  const mark = markOfSending(form, row, sentOn as Fields)
  await run(`update ${QUEUE} set sent = ? where id = ?`, [mark, row.id])
}

/** For a log that the service does not know yet: its addition is all that it hears of it. */
async function changeAddition(run: RunSql, form: RecordForm, change: NewOperation) {
  const isOfLog = `log_id = ? and ${isOwnChange(form)}`
  const id = String(change.logId)
  const rows = await run(`select operation_type, sent from ${QUEUE} where ${isOfLog}`, [id])
  const addition = rows.find(row => row.operation_type === TICKET_LOG_ADD)
  if (!addition) throw new Error('The service has this log, under an id of its own.')
  // Whether the service has taken the addition shows later, and what this change means to it.
  if (addition.sent) return void (await queueOperation(run, QUEUE, change))
  const isAddition = `${isOfLog} and operation_type = ${TICKET_LOG_ADD}`
  if (change.type === TICKET_LOG_DELETE) await run(`delete from ${QUEUE} where ${isOfLog}`, [id])
  else {
    // Changes that were queued while it was on its way are out of date as well.
    await run(`delete from ${QUEUE} where ${isOfLog} and operation_type <> ${TICKET_LOG_ADD}`, [id])
    const values = [change.content, now(), id]
    await run(`update ${QUEUE} set new_content = ?, operation_time = ? where ${isAddition}`, values)
  }
}

/**
 * What both sides write. Each operation happens whole or not at all, also when the app is killed
 * in the middle of it, and rejects when it did not happen. So does one that began before the store
 * passed to another user or customer: long work says when it began.
 */
export function createTicketWrites<Ticket, Log>(form: RecordForm) {
  return {
    /** Replaces the tickets that are held, and their logs; one with unsent changes stays as it is. */
    cacheDownloadTickets(
      day: string,
      tickets: readonly Ticket[],
      began = storeEpoch(),
      isService = false,
    ): Promise<void> {
      const [table, queue] = tablesOf(isService)
      return writeOf(began, async run => {
        const changed = await run(
          `select distinct ticket_id from ${table} join ${queue} using (ticket_id)
           where ${isOwnChange(form)} and ${isService ? 'true' : canBeSent(form)}
           and ${isOwnRecord(form, 'ticket_detail')}`,
        )
        const ids = new Set(changed.map(row => row.ticket_id))
        const fresh = (tickets as readonly Fields[]).filter(one => !ids.has(String(one[form.id])))
        await storeTickets(run, form, table, fresh, day)
      })
    },

    /** Queues a change of a ticket, and shows it in the ticket that this phone holds. */
    changeTicket: (
      ticketId: Id,
      type: number,
      change: TicketChange,
      sentOn?: SentOn,
    ): Promise<void> =>
      writeOf(storeEpoch(), async run => {
        await changeHeld(run, form, 'tickets', ticketId, change)
        const { status, queued: content } = change
        await queueChange(run, form, { ticketId, type, status, content }, sentOn)
      }),

    /**
     * The service has taken a change of a ticket: this phone's copy follows at once. While other changes
     * wait, it becomes the service's once they have arrived.
     */
    showTaken: (ticketId: Id, change: HeldChange): Promise<void> =>
      writeOf(storeEpoch(), async run => {
        const [waiting] = await run(
          `select 1 from ${QUEUE} where ticket_id = ? and ${isOwnChange(form)} and ${IS_UNSENT} limit 1`,
          [String(ticketId)],
        )
        if (!waiting) await changeHeld(run, form, 'tickets', ticketId, change)
      }),

    cacheTicketLogOperate(type: number, changed: Log, sentOn?: SentOn): Promise<void> {
      if (!LOG_OPERATIONS.includes(type)) throw new Error(`日志操作类型错误：${type}`)
      return writeOf(storeEpoch(), async run => {
        const log = await underServiceId(run, form, changed as Fields)
        await changeHeldLog(run, form, type, log)
        const [ticketId, logId] = [log[form.logTicket] as Id, log[form.id] as Id]
        const change = { ticketId, logId, type, content: JSON.stringify(log) }
        if (log.localCreate && type !== TICKET_LOG_ADD) await changeAddition(run, form, change)
        else await queueChange(run, form, change, sentOn)
      })
    },

    /**
     * Replaces what a queued change carries, once its pictures are uploaded. One that was edited
     * meanwhile keeps what it has.
     */
    updateImageUpload: (
      { id, new_content }: Pick<QueuedOperation, 'id' | 'new_content'>,
      newContent: string,
      table: QueueTable = QUEUE,
    ): Promise<void> =>
      writeOf(storeEpoch(), async run => {
        const values = [newContent, id, new_content]
        await run(`update ${table} set new_content = ? where id = ? and new_content = ?`, values)
      }),

    /** Gives up all unsent changes of the ticket, and the ticket itself. */
    clearTicket: (ticketId: Id, isService = false): Promise<void> =>
      writeOf(storeEpoch(), async run => {
        const [table, queue] = tablesOf(isService)
        const isOwn = isOwnChange(form)
        await run(`delete from ${queue} where ticket_id = ? and ${isOwn}`, [String(ticketId)])
        await forgetHeld(run, form, table, ticketId)
      }),
  }
}
