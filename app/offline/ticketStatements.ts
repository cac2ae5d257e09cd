import dayjs from 'dayjs'
import type { Id } from '@/app/core/common/id'
import { isRecord, parseJson } from '@/app/core/common/json'
import type { SqlValue } from '@/platform/sqlite'
import type { RunSql } from './offlineDatabase'
import type { QueueTable, TicketTable } from './queuedOperation'
import { isOwnRecord, type RecordForm } from './recordForms'
import type { HeldChange } from './ticketChanges'

export const now = (): string => dayjs().format('YYYY-MM-DD HH:mm:ss')

/** SQL: one of the ids that `idList` binds as one value, however many there are. */
export const IN_LIST = 'in (select value from json_each(?))'
export const idList = (ids: Id | readonly Id[]): string => JSON.stringify([ids].flat().map(String))

/** In characters. A day of inspections as one value would not fit into the memory of a phone. */
const LARGE = 4_000_000

/** Many rows with each statement, since each is a message to another thread. */
export async function insertRows<T>(
  run: RunSql,
  table: TicketTable | 'ticket_logs',
  columns: readonly string[],
  records: readonly T[],
  toRow: (record: T) => readonly SqlValue[],
): Promise<void> {
  const values = columns.map((_, index) => `value ->> ${index}`).join(', ')
  const sql = `insert into ${table} (${columns.join(', ')}) select ${values} from json_each(?)`
  let rows: string[] = []
  let size = 0
  for (const record of records) {
    const row = JSON.stringify(toRow(record))
    rows.push(row)
    size += row.length
    if (size < LARGE && record !== records.at(-1)) continue
    await run(sql, [`[${rows.join()}]`])
    rows = []
    size = 0
  }
}

export type NewOperation = {
  readonly ticketId: Id
  readonly logId?: Id
  readonly type: number
  readonly status?: string | number | null
  readonly content: string
}

export const queueOperation = (
  run: RunSql,
  queue: QueueTable,
  { ticketId, logId, type, status, content }: NewOperation,
) =>
  run(
    `insert into ${queue}
     (ticket_id, log_id, operation_time, operation_type, new_status, new_content)
     values (?, ?, ?, ?, ?, ?) returning *`,
    [
      String(ticketId),
      logId === undefined ? null : String(logId),
      now(),
      type,
      status ?? '',
      content,
    ],
  )

/** Shows a change in the downloaded ticket, if this phone holds it. */
export async function changeHeld(
  run: RunSql,
  form: RecordForm,
  table: TicketTable,
  ticketId: Id,
  { status, content, edit }: HeldChange,
): Promise<void> {
  const where = `where ticket_id = ? and ${isOwnRecord(form, 'ticket_detail')}`
  const id = String(ticketId)
  const [held] = edit ? await run(`select ticket_detail from ${table} ${where}`, [id]) : []
  const record = held && parseJson(String(held.ticket_detail))
  const detail = edit && isRecord(record) ? JSON.stringify(edit(record)) : null
  await run(
    `update ${table} set status = coalesce(?, status), content = coalesce(?, content),
     ticket_detail = coalesce(?, ticket_detail) ${where}`,
    [status ?? null, content ?? null, detail, id],
  )
}
