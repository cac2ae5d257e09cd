import type { Id } from '@/app/core/common/id'
import type { ServiceTicket } from '@/app/offline/records/logbookRecords'
import { TICKET_TYPE, type ServerTicket, type TicketLog } from '@/app/offline/records/ticketRecords'
import type { QueuedOperation } from './queuedOperation'
import { WORK_ORDER } from './recordForms'
import * as service from './serviceTicketCache'
import { workOrderChanges, type ChangeData } from './ticketChanges'
import { createTicketReads, type CachedTicket } from './ticketReads'
import { createTicketWrites, type SentOn } from './ticketWrites'

/** Screens show for at least this long that they save. */
const SHORTEST_SAVE = 300

function rebuild({ detail, status, content }: CachedTicket): ServerTicket {
  const ticket = { ...detail, Content: content, Status: status } as unknown as ServerTicket
  if (ticket.TicketType !== TICKET_TYPE.inspection) return ticket
  return { ...ticket, InspectionContent: content ? JSON.parse(String(content)) : [] }
}

type Downloaded = ServerTicket | ServiceTicket

const reads = createTicketReads<ServerTicket, TicketLog>(WORK_ORDER, rebuild)
const writes = createTicketWrites<Downloaded, TicketLog>(WORK_ORDER)

/** The database has reported the failure already. */
const orElse =
  <A extends readonly unknown[], T, F>(read: (...args: A) => Promise<T>, fallback: F) =>
  (...args: A): Promise<T | F> =>
    read(...args).catch(() => fallback)

const isDone = (write: Promise<void>): Promise<boolean> =>
  write.then(
    () => true,
    error => {
      console.warn('An offline change was not written.', error)
      return false
    },
  )

const isTicketInCache = orElse(reads.isTicketInCache, false)
const isTicketUpdatedInCache = orElse(reads.isTicketUpdatedInCache, false)
const getCacheDays = orElse(reads.getCacheDays, null)

/**
 * What this phone keeps of work orders and logbook tickets for work without a connection, and what
 * waits for the service. A read that fails answers as if nothing was held, save for the queue and
 * the count, which reject. A write answers whether it was kept: until then the work is the caller's.
 */
export const ticketCache = {
  isTicketInCache,
  isTicketUpdatedInCache,
  getTicketFromCache: orElse(reads.getTicketFromCache, null) as typeof reads.getTicketFromCache,
  getCacheTicketByDate: orElse(reads.getCacheTicketByDate, null),
  getTicketLogsFromCache: orElse(reads.getTicketLogsFromCache, []),
  getDownloadTimeByTicketId: orElse(reads.getDownloadTimeByTicketId, null),
  getUnSyncTickets: reads.getUnSyncTickets,
  getCacheDays,
  getCacheTicketCount: async (): Promise<number> =>
    (await reads.getCacheTicketCount('tickets')) +
    (await reads.getCacheTicketCount('service_tickets')),

  isServiceTicketInCache: (ticketId: Id) => isTicketInCache(ticketId, 'service_tickets'),
  isServiceTicketUpdatedInCache: (ticketId: Id) =>
    isTicketUpdatedInCache(ticketId, 'service_ticket_operation'),
  getServiceTicketFromCache: orElse(service.readServiceTickets, null),
  getCacheServiceTicketByDate: orElse(service.readServiceTicketsOf, null),
  getUnSyncServiceTickets: () => reads.getUnSyncTickets('service_ticket_operation'),
  getServiceCacheDays: () => getCacheDays('service_tickets'),

  /** Nobody need wait: whoever reads afterwards finds the day. */
  cacheDownloadTickets: (day: string, tickets: readonly Downloaded[], began?: number) =>
    isDone(writes.cacheDownloadTickets(day, tickets, began)),
  cacheDownloadServiceTickets: (day: string, tickets: readonly Downloaded[], began?: number) =>
    isDone(writes.cacheDownloadTickets(day, tickets, began, true)),

  /** False when the change is not queued: the caller keeps the edit, and says so. */
  async cacheTicketModify<Code extends keyof ChangeData>(
    ticketId: Id,
    type: Code,
    data: ChangeData[Code],
  ): Promise<boolean> {
    const changeOf = workOrderChanges[type]
    if (!changeOf) throw new Error('error:unsupport type is not 1 or 2')
    const [isKept] = await Promise.all([
      isDone(writes.changeTicket(ticketId, type, changeOf(data))),
      new Promise(resolve => setTimeout(resolve, SHORTEST_SAVE)),
    ])
    return isKept
  },
  /** The service has taken this of the user's work: what the phone holds shows it, too. */
  showTaken: (ticketId: Id, news: Partial<ServerTicket>): Promise<boolean> =>
    isDone(
      writes.showTaken(ticketId, {
        status: news.Status,
        content: news.InspectionContent && JSON.stringify(news.InspectionContent),
        edit: ticket => ({ ...ticket, ...news }),
      }),
    ),
  /** With `sentOn`, it goes to the service by itself. */
  cacheTicketLogOperate: async (code: number, log: TicketLog, sentOn?: SentOn): Promise<boolean> =>
    isDone(writes.cacheTicketLogOperate(code, log, sentOn)),
  cacheServiceTicketModify: (...change: service.ServiceChange): Promise<boolean> =>
    isDone(service.changeServiceTicket(...change)),
  refreshServiceTicket: (ticket: ServiceTicket): Promise<boolean> =>
    isDone(service.refreshServiceTicket(ticket)),

  updateImageUpload: (...args: Parameters<typeof writes.updateImageUpload>) =>
    isDone(writes.updateImageUpload(...args)),
  updateServiceImageUpload: (row: QueuedOperation, newContent: string) =>
    isDone(writes.updateImageUpload(row, newContent, 'service_ticket_operation')),

  clearTicket: (ticketId: Id, isService = false) => isDone(writes.clearTicket(ticketId, isService)),
  clearServiceTicketById: (ticketId: Id) => isDone(writes.clearTicket(ticketId, true)),
}
