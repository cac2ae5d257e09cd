import type { Database } from '@/platform/sqlite'

const TICKET = {
  ticket_id: 'text',
  ticket_detail: 'text',
  download_date: 'nvarchar',
  status: 'integer',
  content: 'text',
}
const OPERATION = {
  ticket_id: 'text',
  log_id: 'text',
  operation_time: 'nvarchar',
  operation_type: 'integer',
  new_status: 'integer',
  new_content: 'text',
  sent: 'text',
}

/** Beside their `id`. What is added here comes into the tables of earlier versions, too. */
const TABLES = {
  userinfo: { name: 'varchar', userinfo: 'text', host: 'text' },
  tickets: TICKET,
  ticket_logs: { log_id: 'text', ticket_id: 'text', log_detail: 'text' },
  ticket_operation: OPERATION,
  service_tickets: TICKET,
  service_ticket_operation: OPERATION,
}
export const TABLE_NAMES = Object.keys(TABLES)

/** Creates what is missing. */
export async function createTables({ run }: Pick<Database, 'run'>): Promise<void> {
  for (const [table, types] of Object.entries(TABLES)) {
    const columns = Object.entries(types).map(([name, type]) => `${name} ${type}`)
    const all = ['id integer PRIMARY KEY AUTOINCREMENT', ...columns].join(', ')
    await run(`create table if not exists ${table} (${all})`)
    const held = await run(`select name from pragma_table_info('${table}')`)
    const names = held.map(column => column.name)
    for (const column of columns)
      if (!names.includes(column.split(' ')[0]!)) await run(`alter table ${table} add ${column}`)
  }
}
