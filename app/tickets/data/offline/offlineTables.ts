import type { Database } from '@/platform/sqlite'

const ID = 'id integer PRIMARY KEY AUTOINCREMENT'
const TICKET = `${ID}, ticket_id text, ticket_detail text, download_date nvarchar, status integer, content text`
const OPERATION = `${ID}, ticket_id text, log_id text, operation_time nvarchar, operation_type integer, new_status integer, new_content text`

const TABLES = {
  userinfo: `${ID}, name varchar, userinfo text`,
  tickets: TICKET,
  ticket_logs: `${ID}, log_id text, ticket_id text, log_detail text`,
  ticket_operation: OPERATION,
  service_tickets: TICKET,
  service_ticket_operation: OPERATION,
}
export const TABLE_NAMES = Object.keys(TABLES)

/** Creates what is missing. */
export async function createTables({ run }: Pick<Database, 'run'>): Promise<void> {
  for (const [name, columns] of Object.entries(TABLES))
    await run(`create table if not exists ${name} (${columns})`)
  // Files written by the first versions have no log ids in the queue.
  const columns = await run("select name from pragma_table_info('ticket_operation')")
  if (!columns.some(column => column.name === 'log_id'))
    await run('alter table ticket_operation add log_id integer')
}
