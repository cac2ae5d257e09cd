import type { ServiceTicket } from '@/app/offline/records/logbookRecords'
import type { Id } from '@/app/core/common/id'
import { storeEpoch, writeOf } from './offlineWork'
import {
  TICKET_CONTENT_CHANGE,
  TICKET_STATUS_CHANGE,
  type QueuedOperation,
} from './queuedOperation'
import { isOwnChange, WORK_ORDER, type Fields } from './recordForms'
import { isOnDay, readTickets, type CachedTicket } from './ticketReads'
import { changeHeld, idList, IN_LIST, queueOperation, type NewOperation } from './ticketStatements'

type Tasks = NonNullable<ServiceTicket['Content']>
/** The tasks that a user changed, by their keys. */
type TasksChange = { readonly content: Tasks; readonly [field: string]: unknown }

const TABLE = 'service_tickets'
const QUEUE = 'service_ticket_operation'
const EXECUTED = 2

/** The column holds the tasks that changed on this phone, the record all of them as they came. */
function rebuild({ detail, status, content }: CachedTicket): ServiceTicket {
  const changed = content ? (JSON.parse(String(content)) as Tasks) : {}
  const Content = { ...(detail.Content as Tasks | undefined), ...changed }
  return { ...detail, Content, Status: status } as unknown as ServiceTicket
}

export const readServiceTickets = (ids: Id | readonly Id[]): Promise<ServiceTicket[] | null> =>
  readTickets(WORK_ORDER, TABLE, [`ticket_id ${IN_LIST}`, idList(ids)], rebuild)

export const readServiceTicketsOf = (date: string): Promise<ServiceTicket[] | null> =>
  readTickets(WORK_ORDER, TABLE, [isOnDay(WORK_ORDER), date], rebuild)

/** The downloaded ticket becomes as new as the service's, unless changes of it wait. */
export const refreshServiceTicket = (ticket: ServiceTicket): Promise<void> =>
  writeOf(storeEpoch(), async run => {
    const { Id: id, Status: status } = ticket
    const waiting = await run(`select 1 from ${QUEUE} where ticket_id = ? limit 1`, [String(id)])
    if (waiting.length > 0) return
    const edit = (held: Fields) => ({ ...held, ...ticket })
    await changeHeld(run, WORK_ORDER, TABLE, id, { status, content: '', edit })
  })

/** The ticket was executed, or some of its tasks changed. */
export type ServiceChange =
  | [ticketId: Id, type: typeof TICKET_STATUS_CHANGE]
  | [ticketId: Id, type: typeof TICKET_CONTENT_CHANGE, data: TasksChange]

/** A ticket has one queued row, which gathers its changes. */
export const changeServiceTicket = (...[ticketId, , data]: ServiceChange): Promise<void> =>
  writeOf(storeEpoch(), async run => {
    const [row] = await run(
      `select * from ${QUEUE} where ticket_id = ? and ${isOwnChange(WORK_ORDER)} order by id`,
      [String(ticketId)],
    )
    const queued = row as QueuedOperation | undefined
    // A new row, since the old one may be on its way, and is forgotten when the service has taken it.
    if (queued) await run(`delete from ${QUEUE} where id = ?`, [queued.id])
    const queue = async (change: Omit<NewOperation, 'ticketId'>) => {
      const [row] = await queueOperation(run, QUEUE, { ticketId, ...change })
      await run(`update ${QUEUE} set sent = ? where id = ?`, [queued?.sent ?? null, row!.id!])
    }

    if (!data) {
      await changeHeld(run, WORK_ORDER, TABLE, ticketId, { status: EXECUTED })
      const type = queued?.operation_type ?? TICKET_STATUS_CHANGE
      const content = queued?.new_content ?? ''
      await queue({ type, status: EXECUTED, content })
      return
    }
    const earlier = queued?.new_content ? (JSON.parse(queued.new_content) as TasksChange) : null
    const tasks = { ...earlier?.content, ...data.content }
    await changeHeld(run, WORK_ORDER, TABLE, ticketId, { content: JSON.stringify(tasks) })
    await queue({
      type: queued?.operation_type ?? TICKET_CONTENT_CHANGE,
      status: queued?.new_status ?? 0,
      content: JSON.stringify({ ...data, content: tasks }),
    })
  })
