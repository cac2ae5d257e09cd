import { executeSql } from './offlineDatabase'

/** One change made offline, as it waits for the service. */
export type QueuedOperation = {
  readonly id: number
  readonly ticket_id: string
  readonly log_id: string | number | null
  readonly operation_time: string
  readonly operation_type: number
  readonly new_status: string | number | null
  readonly new_content: string | null
}

type QueueTable = 'ticket_operation' | 'service_ticket_operation'
type TicketTable = 'tickets' | 'service_tickets'

/** The queued changes, oldest first; changes of the same second in the order they were made. */
export async function getUnSyncTickets(
  table: QueueTable = 'ticket_operation',
): Promise<QueuedOperation[]> {
  const rows = await executeSql(`select * from ${table} order by operation_time, id limit 1000`)
  return rows as unknown as QueuedOperation[]
}

export const getUnSyncServiceTickets = (): Promise<QueuedOperation[]> =>
  getUnSyncTickets('service_ticket_operation')

/** When the ticket was downloaded, or null when the phone does not hold it. */
export async function getDownloadTimeByTicketId(
  ticketId: string,
  table: TicketTable = 'tickets',
): Promise<string | null> {
  try {
    const [row] = await executeSql(`select ticket_detail from ${table} where ticket_id = ? limit 1`, [
      ticketId,
    ])
    if (!row) return null
    return (JSON.parse(String(row.ticket_detail)) as { DownloadTime?: string }).DownloadTime ?? null
  } catch (error) {
    console.warn('A downloaded ticket cannot be read.', ticketId, error)
    return null
  }
}

/** Forgets the ticket's queued changes and the downloaded ticket itself. */
export async function clearTicket(ticketId: string, isService = false): Promise<void> {
  const tables = isService
    ? ['service_ticket_operation', 'service_tickets']
    : ['ticket_operation', 'tickets', 'ticket_logs']
  await Promise.all(
    tables.map(table => executeSql(`delete from ${table} where ticket_id = ?`, [ticketId])),
  )
}

type SentWork = {
  readonly id: string
  readonly isService: boolean
  readonly rowIds: readonly number[]
}

/**
 * Forgets exactly the changes that the service has taken. One made while they were on their way
 * stays queued, and the downloaded ticket with it.
 */
export async function forgetSentChanges({ id, isService, rowIds }: SentWork): Promise<void> {
  const table: QueueTable = isService ? 'service_ticket_operation' : 'ticket_operation'
  await Promise.all(rowIds.map(row => executeSql(`delete from ${table} where id = ?`, [row])))
  const [left] = await executeSql(`select id from ${table} where ticket_id = ? limit 1`, [id])
  if (!left) await clearTicket(id, isService)
}
