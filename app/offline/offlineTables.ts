import type { Database } from '@/platform/sqlite'

const ID = 'id integer PRIMARY KEY AUTOINCREMENT'
const TICKET = `${ID}, ticket_id text, ticket_detail text, download_date nvarchar, status integer, content text`
const OPERATION = `${ID}, ticket_id text, log_id text, operation_time nvarchar, operation_type integer, new_status integer, new_content text, sent text`

const TABLES = {
  userinfo: `${ID}, name varchar, userinfo text, host text`,
  tickets: TICKET,
  ticket_logs: `${ID}, log_id text, ticket_id text, log_detail text`,
  ticket_operation: OPERATION,
  service_tickets: TICKET,
  service_ticket_operation: OPERATION,
}
export const TABLE_NAMES = Object.keys(TABLES)

const LATER_IN_QUEUES = { log_id: 'integer', sent: 'text' }
/** What the tables of earlier versions lack. */
const LATER_COLUMNS = {
  userinfo: { host: 'text' },
  ticket_operation: LATER_IN_QUEUES,
  service_ticket_operation: LATER_IN_QUEUES,
}

/** Creates what is missing. */
export async function createTables({ run }: Pick<Database, 'run'>): Promise<void> {
  for (const [name, columns] of Object.entries(TABLES))
    await run(`create table if not exists ${name} (${columns})`)
  for (const [table, later] of Object.entries(LATER_COLUMNS)) {
    const columns = await run(`select name from pragma_table_info('${table}')`)
    const names = columns.map(column => column.name)
    for (const [name, type] of Object.entries(later))
      if (!names.includes(name)) await run(`alter table ${table} add ${name} ${type}`)
  }
}
