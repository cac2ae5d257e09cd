import { inTransaction, type RunSql } from './offlineDatabase'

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

/** Files written by the first versions have no log ids in the queue. */
async function addLogId(run: RunSql): Promise<void> {
  const columns = await run("select name from pragma_table_info('ticket_operation')")
  if (!columns.some(column => column.name === 'log_id'))
    await run('alter table ticket_operation add log_id integer')
}

/** Creates what is missing. Statements that are issued right behind it find the tables. */
export const createOfflineTables = (): Promise<void> =>
  inTransaction(async run => {
    for (const [name, columns] of Object.entries(TABLES))
      await run(`create table if not exists ${name} (${columns})`)
    await addLogId(run)
  })
