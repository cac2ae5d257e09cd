/*
 * Times the same job twice, first through the app's ticket cache and then through plain
 * expo-sqlite: storing 1,000 tickets with five logs each and reading them back. Both ways share
 * the same tickets, built at load, and the same timer, which also checks the number of rows. Each
 * way starts from emptied storage, and that preparation is left out of its time.
 */
import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite'
import { claimOfflineWork, clearOfflineWork } from '@/app/offline/offlineWork'
import { ticketCache } from '@/app/offline/ticketCache'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'

const DAY = '2025-03-01'
const TICKETS = 1000
const LOGS = 5

/**
 * The tables outlive a visit, so they are created only if missing and then emptied. Rows of an
 * earlier run would otherwise be read too and break the count in timeOf.
 */
const TABLES = `
  create table if not exists tickets (id integer PRIMARY KEY AUTOINCREMENT, ticket_id text,
    ticket_detail text, download_date nvarchar, status integer, content text);
  create table if not exists ticket_logs (id integer PRIMARY KEY AUTOINCREMENT, log_id text,
    ticket_id text, log_detail text);
  delete from tickets;
  delete from ticket_logs`
const READ = 'select ticket_detail, status, content from tickets where download_date = ?'

/**
 * Ids stay unique while a ticket has at most ten logs: log 3 of ticket 12 gets 123. The hour
 * relies on the same limit, as index 3 gives 13:00.
 */
const logOf = (TicketId: number, index: number) => ({
  Id: TicketId * 10 + index,
  TicketId,
  Content: `第 ${index + 1} 次巡检：配电柜温度正常，接线端子已紧固`,
  Pictures: [{ PictureId: `image-ticket-log-${TicketId}-31-1740787200000-${index}` }],
  CreateUserName: '张伟',
  UpdateTime: `${DAY} 1${index}:00:00`,
})
const ticketOf = (_: unknown, Id: number): ServerTicket => ({
  Id,
  TicketNum: `2025030100${Id}`,
  TicketType: 1,
  Status: 1 + (Id % 4),
  Content: `检查 ${Id} 号配电柜，记录三相电流，更换损坏的指示灯`,
  StartTime: `${DAY} 08:00:00`,
  EndTime: `${DAY} 18:00:00`,
  BuildingNames: ['东区一号楼', '配电室'],
  Executors: [{ UserId: 31, UserName: '张伟' }],
  Assets: [{ HierarchyId: Id, HierarchyName: `${Id} 号配电柜`, HierarchyType: 5 }],
  Logs: Array.from({ length: LOGS }, (_log, index) => logOf(Id, index)),
})
const tickets = Array.from({ length: TICKETS }, ticketOf)

/**
 * Stops with an error unless exactly 1,000 rows come back, so a null or partial answer never
 * passes for a fast one.
 */
async function timeOf(work: () => Promise<readonly unknown[] | null>): Promise<number> {
  const start = performance.now()
  const rows = await work()
  if (rows?.length !== TICKETS) throw new Error(`${rows?.length} tickets came back.`)
  return performance.now() - start
}

async function throughApp() {
  await clearOfflineWork()
  await claimOfflineWork({ userId: 1, customerId: 2 })
  return timeOf(async () => {
    await ticketCache.cacheDownloadTickets(DAY, tickets)
    return ticketCache.getCacheTicketByDate(DAY)
  })
}

/** One statement a table: each one is a message to the browser's database worker. */
function writeRows(database: SQLiteDatabase, table: string, rows: (string | number)[][]) {
  const places = rows.map(row => `(${row.map(() => '?').join(', ')})`)
  return database.runAsync(`insert into ${table} values ${places.join(', ')}`, rows.flat())
}

async function writeDay(database: SQLiteDatabase) {
  // The JSON holds the whole ticket with its logs, which is why READ needs no join.
  const ticketRows = tickets.map(ticket => {
    const { Id, Status, Content } = ticket
    return [String(Id), JSON.stringify(ticket), DAY, Status!, Content!]
  })
  const logRows = tickets.flatMap(({ Id, Logs }) =>
    Logs!.map(log => [String(log.Id), String(Id), JSON.stringify(log)]),
  )
  const columns = 'ticket_id, ticket_detail, download_date, status, content'
  await writeRows(database, `tickets (${columns})`, ticketRows)
  await writeRows(database, 'ticket_logs (log_id, ticket_id, log_detail)', logRows)
}

async function throughLibrary() {
  const database = await openDatabaseAsync('bare.db')
  await database.execAsync(TABLES)
  return timeOf(async () => {
    await database.withTransactionAsync(() => writeDay(database))
    return database.getAllAsync(READ, [DAY])
  })
}

/** How long it takes to store the tickets of a day with their logs, and to read them. */
export const storeAndReadDay = async () => ({
  app: await throughApp(),
  library: await throughLibrary(),
})
