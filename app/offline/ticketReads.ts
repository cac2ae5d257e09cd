import dayjs from 'dayjs'
import type { Id } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'
import type { SqlRow, SqlValue } from '@/platform/sqlite'
import { executeSql } from './offlineDatabase'
import {
  IS_UNSENT,
  type QueuedOperation,
  type QueueTable,
  type TicketTable,
} from './queuedOperation'
import { isOwnChange, isOwnRecord, type Fields, type RecordForm } from './recordForms'
import { idList, IN_LIST } from './ticketStatements'

/** A downloaded ticket: the record as it came, and what has changed on this phone since. */
export type CachedTicket = {
  readonly detail: Fields
  readonly status: SqlValue
  readonly content: SqlValue
}

const COUNTED = 10_000

/** One record that cannot be read must not hide the others. */
function readEach<T>(rows: readonly SqlRow[], read: (row: SqlRow) => T): T[] {
  return rows.flatMap(row => {
    try {
      return [read(row)]
    } catch (error) {
      console.warn('A downloaded record cannot be read.', row.ticket_id, error)
      return []
    }
  })
}

function parseRecord(text: SqlValue | undefined): Fields {
  const record: unknown = JSON.parse(String(text))
  if (!isRecord(record)) throw new Error('It is no record.')
  return record
}

/** The tickets of a table that meet the condition, in the order in which they were stored. */
export async function readTickets<T>(
  form: RecordForm,
  table: TicketTable,
  [condition, value]: readonly [condition: string, value: string],
  rebuild: (ticket: CachedTicket) => T,
): Promise<T[] | null> {
  const rows = await executeSql(
    `select ticket_id, ticket_detail, status, content from ${table}
     where ${condition} and ${isOwnRecord(form, 'ticket_detail')} order by id`,
    [value],
  )
  const tickets = readEach(rows, ({ ticket_detail, status, content }) =>
    rebuild({ detail: parseRecord(ticket_detail), status: status!, content: content! }),
  )
  return tickets.length > 0 ? tickets : null
}

/** SQL: the ticket was downloaded for the day that is bound, or its times cover it. */
export function isOnDay(form: RecordForm): string {
  const dayOf = (field: string) =>
    `iif(json_valid(ticket_detail), substr(ticket_detail ->> '${field}', 1, 10), null)`
  const isMeanwhile = `?1 between ${dayOf(form.firstDay)} and ${dayOf(form.lastDay)}`
  return `(instr(download_date, ?1) > 0 or download_date <> '' and ${isMeanwhile})`
}

/** What both sides ask of their tickets. A failed query rejects. */
export function createTicketReads<Ticket, Log>(
  form: RecordForm,
  rebuild: (ticket: CachedTicket) => Ticket,
) {
  const isOwn = isOwnRecord(form, 'ticket_detail')
  const timeOf = (log: Log) => dayjs(((log as Fields)[form.logTime] as string) ?? null).unix() || 0

  /** The tickets in the order in which they were stored, or the first one; null for none. */
  function getTicketFromCache(ids: Id | readonly Id[], asArray: true): Promise<Ticket[] | null>
  function getTicketFromCache(ids: Id | readonly Id[], asArray?: false): Promise<Ticket | null>
  async function getTicketFromCache(
    ids: Id | readonly Id[],
    asArray = false,
  ): Promise<Ticket[] | Ticket | null> {
    const where = [`ticket_id ${IN_LIST}`, idList(ids)] as const
    const tickets = await readTickets(form, 'tickets', where, rebuild)
    return asArray ? tickets : (tickets?.[0] ?? null)
  }

  return {
    getTicketFromCache,

    async isTicketInCache(ticketId: Id, table: TicketTable = 'tickets'): Promise<boolean> {
      const sql = `select 1 from ${table} where ticket_id = ? and ${isOwn} limit 1`
      return (await executeSql(sql, [String(ticketId)])).length > 0
    },

    async isTicketUpdatedInCache(
      ticketId: Id,
      table: QueueTable = 'ticket_operation',
    ): Promise<boolean> {
      const isUnsent = `${isOwnChange(form)} and ${IS_UNSENT}`
      const sql = `select 1 from ${table} where ticket_id = ? and ${isUnsent} limit 1`
      return (await executeSql(sql, [String(ticketId)])).length > 0
    },

    /** The tickets that were downloaded for the day, or last until then; null when there are none. */
    getCacheTicketByDate: (date: string) =>
      readTickets(form, 'tickets', [isOnDay(form), date], rebuild),

    /** Newest first. */
    async getTicketLogsFromCache(ticketId: Id): Promise<Log[]> {
      const rows = await executeSql(
        `select ticket_id, log_detail from ticket_logs
         where ticket_id = ? and ${isOwnRecord(form, 'log_detail')} order by id`,
        [String(ticketId)],
      )
      const logs = readEach(rows, row => {
        const log = parseRecord(row.log_detail) as Log
        return { log, time: timeOf(log) }
      })
      return logs.sort((one, other) => other.time - one.time).map(({ log }) => log)
    },

    /** When the ticket was downloaded, or null when the phone does not hold it. */
    async getDownloadTimeByTicketId(
      ticketId: Id,
      table: TicketTable = 'tickets',
    ): Promise<string | null> {
      const where = ['ticket_id = ?', String(ticketId)] as const
      const times = await readTickets(form, table, where, ({ detail }) => detail.DownloadTime)
      return (times?.[0] as string | undefined) ?? null
    },

    /** All queued changes in the order in which they were made, whatever the phone's clock said. */
    async getUnSyncTickets(table: QueueTable = 'ticket_operation'): Promise<QueuedOperation[]> {
      const sql = `select * from ${table} where ${isOwnChange(form)} and ${IS_UNSENT} order by id`
      return (await executeSql(sql)) as unknown as QueuedOperation[]
    },

    /** The days for which tickets were downloaded. */
    async getCacheDays(table: TicketTable = 'tickets'): Promise<string[]> {
      const rows = await executeSql(`select distinct download_date from ${table} where ${isOwn}`)
      const days = rows.flatMap(row => String(row.download_date).split(' '))
      return [...new Set(days)].filter(Boolean).sort()
    },

    async getCacheTicketCount(table: TicketTable = 'tickets'): Promise<number> {
      const ids = `select distinct ticket_id from ${table} where ${isOwn} limit ${COUNTED}`
      const [row] = await executeSql(`select count(*) as tickets from (${ids})`)
      return Number(row!.tickets)
    },
  }
}
