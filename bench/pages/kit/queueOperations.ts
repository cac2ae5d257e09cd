/*
 * Times 1,000 inserts and one read of them twice: through the app's offline modules, then straight
 * through expo-sqlite. Both ways share the statement, the rows and the clock in timeOf, and both
 * empty the table before that clock starts.
 */
import { openDatabaseAsync } from 'expo-sqlite'
import { executeSql } from '@/app/offline/offlineDatabase'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'

const COUNT = 1000
const TABLE = `create table if not exists ticket_operation (id integer PRIMARY KEY AUTOINCREMENT,
  ticket_id text, log_id text, operation_time nvarchar, operation_type integer, new_status integer,
  new_content text)`
const EMPTY = 'delete from ticket_operation'
const QUEUE = `insert into ticket_operation
  (ticket_id, log_id, operation_time, operation_type, new_status, new_content)
  values (?, ?, ?, ?, ?, ?)`
const READ = 'select * from ticket_operation order by operation_time, id limit 1000'

/**
 * Row 75 belongs to ticket "35", has the time 08:00:15 and speaks of item 76. Times repeat after
 * 60 rows, so READ needs the id to settle the order.
 */
const OPERATIONS = Array.from({ length: COUNT }, (_, index) => [
  String(index % 40),
  null,
  `2025-03-01 08:${String(index % 60).padStart(2, '0')}:00`,
  3,
  20,
  JSON.stringify({ Content: `第 ${index + 1} 项检查完成`, Images: [] }),
])

async function timeOf(work: () => Promise<readonly unknown[]>): Promise<number> {
  const start = performance.now()
  const rows = await work()
  // A wrong count throws, so that no time is reported for work that was only partly done.
  if (rows.length !== COUNT) throw new Error(`${rows.length} operations came back.`)
  return performance.now() - start
}

async function throughApp() {
  await executeSql(EMPTY)
  return timeOf(async () => {
    for (const values of OPERATIONS) await executeSql(QUEUE, values)
    return ticketCacheAsync.getUnSyncTickets()
  })
}

async function throughLibrary() {
  const database = await openDatabaseAsync('bare.db')
  // This database is a file of its own, which may not have the table yet.
  await database.execAsync(TABLE)
  await database.execAsync(EMPTY)
  return timeOf(async () => {
    for (const values of OPERATIONS) await database.runAsync(QUEUE, values)
    return database.getAllAsync(READ)
  })
}

/** How long it takes to queue the changes of a long day without connection, and to read them. */
export const queueAndRead = async () => ({
  app: await throughApp(),
  library: await throughLibrary(),
})
