import type { Id } from '@/app/core/common/id'
import { executeSql, inTransaction } from './offlineDatabase'
import {
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_LOG_UPDATE,
  type QueueTable,
} from './queuedOperation'
import { isOwnChange, isOwnRecord, type Fields, type RecordForm } from './recordForms'
import type { TicketChange } from './ticketChanges'
import {
  changeHeld,
  forgetHeld,
  idList,
  IN_LIST,
  insertRows,
  now,
  queueOperation,
} from './ticketStatements'

const LOG_OPERATIONS = [TICKET_LOG_ADD, TICKET_LOG_UPDATE, TICKET_LOG_DELETE]
const TICKET_COLUMNS = ['ticket_id', 'ticket_detail', 'download_date', 'status', 'content']
const LOG_COLUMNS = ['log_id', 'ticket_id', 'log_detail']

const tablesOf = (isService: boolean) =>
  isService
    ? (['service_tickets', 'service_ticket_operation'] as const)
    : (['tickets', 'ticket_operation'] as const)

/** Deletes the downloaded tickets of both sides, their logs and their unsent changes. */
const clearCacheTicket = (): Promise<void> =>
  inTransaction(async run => {
    for (const table of ['ticket_operation', 'tickets', 'ticket_logs'])
      await run(`delete from ${table}`)
  })

/**
 * What both sides write. Each operation happens whole or not at all, also when the app is killed
 * in the middle of it, and rejects when it did not happen.
 */
export function createTicketWrites<Ticket, Log>(form: RecordForm) {
  const logRow = (log: Fields): [logId: string, ticketId: string, detail: string] => [
    String(log[form.id]),
    String(log[form.logTicket]),
    JSON.stringify(log),
  ]

  return {
    /** Replaces the tickets that are held, and their logs; one with unsent changes stays as it is. */
    async cacheDownloadTickets(
      day: string,
      tickets: readonly Ticket[],
      isService = false,
    ): Promise<void> {
      const DownloadTime = now()
      const [table, queue] = tablesOf(isService)
      await inTransaction(async run => {
        const queued = await run(
          `select distinct ticket_id from ${queue} where ${isOwnChange(form)}`,
        )
        const changed = new Set(queued.map(row => row.ticket_id))
        const fresh = (tickets as readonly Fields[]).filter(one => !changed.has(String(one[form.id])))
        const ids = fresh.map(one => one[form.id] as Id)
        await forgetHeld(run, form, table, ids)
        await insertRows(run, table, TICKET_COLUMNS, fresh, one => [
          String(one[form.id]),
          JSON.stringify({ ...one, DownloadTime }),
          day,
          (one[form.status] as number | null | undefined) ?? 0,
          isService ? '' : ((one[form.content] as string | null | undefined) ?? ''),
        ])
        if (isService) return
        const logs = fresh.flatMap(one => (one[form.logs] as readonly Fields[] | null) ?? [])
        await insertRows(run, 'ticket_logs', LOG_COLUMNS, logs, logRow)
      })
    },

    /** Queues a change of a ticket, and shows it in the ticket that this phone holds. */
    changeTicket: (
      ticketId: Id,
      type: number,
      change: TicketChange,
      isService = false,
    ): Promise<void> =>
      inTransaction(async run => {
        const [table, queue] = tablesOf(isService)
        await changeHeld(run, form, table, ticketId, change)
        const { status, queued: content } = change
        await queueOperation(run, queue, { ticketId, type, status, content })
      }),

    cacheTicketLogOperate(code: number, changed: Log): Promise<void> {
      if (!LOG_OPERATIONS.includes(code)) throw new Error(`日志操作类型错误：${code}`)
      const log = changed as Fields
      const [logId, ticketId, content] = logRow(log)
      const queue = 'ticket_operation'
      return inTransaction(async run => {
        const isHeld = `log_id = ? and ${isOwnRecord(form, 'log_detail')}`
        if (code === TICKET_LOG_ADD) await insertRows(run, 'ticket_logs', LOG_COLUMNS, [log], logRow)
        if (code === TICKET_LOG_UPDATE)
          await run(`update ticket_logs set log_detail = ? where ${isHeld}`, [content, logId])
        if (code === TICKET_LOG_DELETE) await run(`delete from ticket_logs where ${isHeld}`, [logId])

        if (code === TICKET_LOG_ADD || !log.localCreate) {
          await queueOperation(run, queue, { ticketId, logId, type: code, content })
          return
        }
        // The service does not know this log, so its addition is queued anew. That takes a new row:
        // the old one may be on its way, and goes when the service has taken it.
        const isAddition = `log_id = ? and ${isOwnChange(form)}`
        const queued = await run(`delete from ${queue} where ${isAddition} returning id`, [logId])
        if (queued.length === 0) throw new Error('The service has this log, under an id of its own.')
        if (code === TICKET_LOG_UPDATE)
          await queueOperation(run, queue, { ticketId, logId, type: TICKET_LOG_ADD, content })
      })
    },

    /** Replaces what a queued change carries, once its pictures are uploaded. */
    async updateImageUpload(
      rowId: number,
      newContent: string,
      table: QueueTable = 'ticket_operation',
    ): Promise<void> {
      await executeSql(`update ${table} set new_content = ? where id = ?`, [newContent, rowId])
    },

    /** Gives up all unsent changes of the ticket, and the ticket itself. */
    clearTicket: (ticketId: Id, isService = false): Promise<void> =>
      inTransaction(async run => {
        const [table, queue] = tablesOf(isService)
        const isOwn = isOwnChange(form)
        await run(`delete from ${queue} where ticket_id = ? and ${isOwn}`, [String(ticketId)])
        await forgetHeld(run, form, table, ticketId)
      }),

    /**
     * Forgets exactly the changes that the service has taken. What was changed while they were on
     * their way stays queued, and the downloaded ticket with it.
     */
    clearSentOperations: (
      ticketId: Id,
      rowIds: readonly number[],
      isService = false,
    ): Promise<void> =>
      inTransaction(async run => {
        const [table, queue] = tablesOf(isService)
        await run(`delete from ${queue} where id ${IN_LIST}`, [idList(rowIds)])
        const [left] = await run(
          `select 1 from ${queue} where ticket_id = ? and ${isOwnChange(form)} limit 1`,
          [String(ticketId)],
        )
        if (!left) return forgetHeld(run, form, table, ticketId)
        // What this phone has just sent must not pass for a later change by others.
        const edit = (ticket: Fields) => ({ ...ticket, DownloadTime: now() })
        await changeHeld(run, form, table, ticketId, { edit })
      }),

    clearCacheTicket,
  }
}
