import type { Id } from '@/app/core/common/id'
import type { RunSql } from './offlineDatabase'
import { TICKET_LOG_ADD, TICKET_LOG_DELETE } from './queuedOperation'
import { isOwnRecord, type Fields, type RecordForm } from './recordForms'
import { insertRows } from './ticketStatements'

const COLUMNS = ['log_id', 'ticket_id', 'log_detail']

/**
 * A log that was written here keeps its first id in the column `log_id`, when the service has given
 * it another: a screen may still show it under the first.
 */
export const insertLogs = (
  run: RunSql,
  form: RecordForm,
  logs: readonly Fields[],
  firstIds: ReadonlyMap<string, string> = new Map(),
): Promise<void> =>
  insertRows(run, 'ticket_logs', COLUMNS, logs, log => {
    const id = String(log[form.id])
    return [firstIds.get(id) ?? id, String(log[form.logTicket]), JSON.stringify(log)]
  })

/** In JSON, the older service's ids are numbers, which equal no text. */
const isLog = (form: RecordForm) =>
  `(log_id = ?1 or json_valid(log_detail) and cast(log_detail ->> '${form.id}' as text) = ?1)
   and ${isOwnRecord(form, 'log_detail')}`

export async function changeHeldLog(
  run: RunSql,
  form: RecordForm,
  type: number,
  log: Fields,
): Promise<void> {
  const id = String(log[form.id])
  if (type === TICKET_LOG_ADD) return insertLogs(run, form, [log])
  if (type === TICKET_LOG_DELETE) await run(`delete from ticket_logs where ${isLog(form)}`, [id])
  else
    await run(`update ticket_logs set log_detail = ?2 where ${isLog(form)}`, [
      id,
      JSON.stringify(log),
    ])
}

/** The log as the service knows it, once it has arrived there. */
export async function underServiceId(run: RunSql, form: RecordForm, log: Fields): Promise<Fields> {
  if (!log.localCreate) return log
  const id = String(log[form.id])
  const [held] = await run(
    `select log_detail -> '${form.id}' as id from ticket_logs
     where log_id = ? and json_valid(log_detail) and ${isOwnRecord(form, 'log_detail')}`,
    [id],
  )
  const known = held ? (JSON.parse(String(held.id)) as Id) : id
  if (String(known) === id) return log
  const { localCreate: _, ...rest } = log
  return { ...rest, [form.id]: known }
}

/** Notes which ids the service has given to logs that were written here. */
export async function noteServiceIds(
  run: RunSql,
  form: RecordForm,
  ids: ReadonlyMap<string, Id>,
): Promise<void> {
  for (const [firstId, id] of ids)
    await run(
      `update ticket_logs
       set log_detail = json_remove(json_set(log_detail, '$.${form.id}', json(?)), '$.localCreate')
       where log_id = ? and json_valid(log_detail) and ${isOwnRecord(form, 'log_detail')}`,
      [JSON.stringify(id), firstId],
    )
}
