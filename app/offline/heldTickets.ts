import type { Id } from '@/app/core/common/id'
import { changeHeldLog, insertLogs } from './heldLogs'
import type { RunSql } from './offlineDatabase'
import { contentOf, isLogChange, type QueuedOperation, type TicketTable } from './queuedOperation'
import { isOwnChange, isOwnRecord, type Fields, type RecordForm } from './recordForms'
import { changeOf } from './ticketChanges'
import { changeHeld, idList, IN_LIST, insertRows, now } from './ticketStatements'

const COLUMNS = ['ticket_id', 'ticket_detail', 'download_date', 'status', 'content']

/** Logbook tickets have no logs, and one may have the id of a work order. */
const hasLogs = (table: TicketTable) => table === 'tickets'

/** Forgets downloaded tickets with their logs. */
export async function forgetHeld(
  run: RunSql,
  form: RecordForm,
  table: TicketTable,
  ticketIds: Id | readonly Id[],
): Promise<void> {
  const ids = [idList(ticketIds)]
  const isOwn = (column: 'ticket_detail' | 'log_detail') =>
    `ticket_id ${IN_LIST} and ${isOwnRecord(form, column)}`
  await run(`delete from ${table} where ${isOwn('ticket_detail')}`, ids)
  if (hasLogs(table)) await run(`delete from ticket_logs where ${isOwn('log_detail')}`, ids)
}

/** The days for which the tickets were downloaded, as texts of all days. */
async function daysOf(run: RunSql, form: RecordForm, table: TicketTable, ids: string) {
  const rows = await run(
    `select ticket_id, download_date from ${table}
     where ticket_id ${IN_LIST} and ${isOwnRecord(form, 'ticket_detail')}`,
    [ids],
  )
  return new Map(rows.map(row => [String(row.ticket_id), String(row.download_date)]))
}

async function firstIdsOf(run: RunSql, form: RecordForm, ids: string) {
  const rows = await run(
    `select log_id, log_detail ->> '${form.id}' as id from ticket_logs
     where ticket_id ${IN_LIST} and json_valid(log_detail) and ${isOwnRecord(form, 'log_detail')}`,
    [ids],
  )
  return new Map(rows.map(row => [String(row.id), String(row.log_id)]))
}

/** What is still queued shows in the ticket as it did before. */
async function showQueued(run: RunSql, form: RecordForm, ids: string): Promise<void> {
  const rows = await run(
    `select * from ticket_operation where ticket_id ${IN_LIST} and ${isOwnChange(form)} order by id`,
    [ids],
  )
  for (const row of rows as unknown as QueuedOperation[]) {
    if (isLogChange(row)) await changeHeldLog(run, form, row.operation_type, contentOf(row))
    else await changeHeld(run, form, 'tickets', row.ticket_id, changeOf(form, row))
  }
}

/** Holds the service's tickets, of a day or as they are, in the place of those that are held already. */
export async function storeTickets(
  run: RunSql,
  form: RecordForm,
  table: TicketTable,
  tickets: readonly Fields[],
  day = '',
): Promise<void> {
  const idOf = (ticket: Fields) => String(ticket[form.id])
  const ids = idList(tickets.map(idOf))
  const days = await daysOf(run, form, table, ids)
  const firstIds = hasLogs(table) ? await firstIdsOf(run, form, ids) : undefined
  const DownloadTime = now()

  await forgetHeld(run, form, table, tickets.map(idOf))
  await insertRows(run, table, COLUMNS, tickets, ticket => [
    idOf(ticket),
    JSON.stringify({ ...ticket, DownloadTime }),
    [...new Set(`${days.get(idOf(ticket)) ?? ''} ${day}`.trim().split(' '))].join(' '),
    (ticket[form.status] as number | null | undefined) ?? 0,
    // A logbook ticket has only the tasks here that were changed on this phone.
    hasLogs(table) ? ((ticket[form.content] as string | null | undefined) ?? '') : '',
  ])
  if (!hasLogs(table)) return
  const logs = tickets.flatMap(ticket => (ticket[form.logs] as readonly Fields[] | null) ?? [])
  await insertLogs(run, form, logs, firstIds)
  await showQueued(run, form, ids)
}

/** The ticket as it was downloaded, or null when this phone does not hold it. */
export async function heldTicket(
  run: RunSql,
  form: RecordForm,
  id: string,
): Promise<Fields | null> {
  const [held] = await run(
    `select ticket_detail from tickets
     where ticket_id = ? and json_valid(ticket_detail) and ${isOwnRecord(form, 'ticket_detail')}`,
    [id],
  )
  return held ? (JSON.parse(String(held.ticket_detail)) as Fields) : null
}

/** Holds the service's ticket as it is now, with what this app has added to the one that is held. */
export async function refreshHeld(run: RunSql, form: RecordForm, ticket: Fields): Promise<void> {
  const held = await heldTicket(run, form, String(ticket[form.id]))
  await storeTickets(run, form, 'tickets', [{ ...held, ...ticket }])
}
