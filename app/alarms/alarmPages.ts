import dayjs from 'dayjs'
import type { AlarmRecord, TicketLink } from './alarmRecords'
import { mergeById } from './mergeById'

export const PAGE_SIZE = 20

type Rows = readonly AlarmRecord[]

const linkOf = ({ hasTicket, ticketId, createUserName, createTime }: TicketLink): TicketLink => ({
  hasTicket,
  ticketId,
  createUserName,
  createTime,
})

/** The rows with a page that has come. Each keeps its ticket until the next look. */
export function mergePage(held: Rows, page: Rows, pageIndex: number): Rows {
  const before = new Map(held.map(alarm => [String(alarm.id), alarm]))
  const fresh = page.map(alarm => {
    const known = before.get(String(alarm.id))
    return known ? { ...alarm, ...linkOf(known) } : alarm
  })
  return mergeById(pageIndex === 1 ? [] : held, fresh, ({ id }) => id)
}

export type LinkedTicket = {
  readonly id: string
  /** The alarm's `businessKey`. */
  readonly ownerId: string
  readonly createUserName?: string | null
  readonly createTime?: string | null
}

/** Links the alarms that were asked about with the first ticket of each, or with none. */
export function linkTickets(
  alarms: Rows,
  tickets: readonly LinkedTicket[],
  asked: readonly { readonly ownerId: string }[],
): Rows {
  const keys = new Set(asked.map(({ ownerId }) => ownerId))
  const byKey = new Map([...tickets].reverse().map(ticket => [ticket.ownerId, ticket]))
  return alarms.map(alarm => {
    if (!alarm.businessKey || !keys.has(alarm.businessKey)) return alarm
    const ticket = byKey.get(alarm.businessKey)
    const link = ticket && {
      ticketId: ticket.id,
      createUserName: ticket.createUserName,
      createTime: ticket.createTime ? dayjs(ticket.createTime).unix() : undefined,
    }
    return { ...alarm, ...linkOf({ hasTicket: Boolean(ticket), ...link }) }
  })
}
