import { contentOf, type QueuedOperation } from '@/app/offline/queuedOperation'
import type { SyncState } from '@/app/offline/upload/ticketSync'
import type { AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import { ME, UNWANTED, type CloudTicket } from './cloud'
import { textOf, type createElectrician } from './electrician'

/** What became of a user's work: how many pieces of each kind. */
export type Losses = {
  readonly done: number
  readonly lost: number
  readonly doubled: number
  readonly undone: number
  readonly stuck: number
  readonly falselyReported: number
}

export const NONE: Losses = {
  done: 0,
  lost: 0,
  doubled: 0,
  undone: 0,
  stuck: 0,
  falselyReported: 0,
}

const countOf = <T>(list: readonly T[], item: T) => list.filter(one => one === item).length

/** Compares what a user was told to be kept with what the service holds, and the app still queues. */
export function judge(
  { ticketId, done }: ReturnType<typeof createElectrician>,
  ticket: CloudTicket,
  queued: readonly QueuedOperation[],
  { tasks }: SyncState,
): Losses {
  const { texts, states, maybe } = done()
  const losses = { ...NONE, done: texts.length + states.length }
  const rows = queued.filter(row => row.ticket_id === ticketId)
  const refused = (tasks.get(ticketId)?.refusals ?? []).map(({ change }) => change.id)
  losses.stuck = rows.filter(row => !refused.includes(row.id)).length

  // What the service does not want stays here, and is named; an edited log keeps its old text there.
  const waiting = rows.map(row => textOf(contentOf(row) as unknown as AbnormalTicketLog))
  const isUnwanted = (text: string) => text.includes(UNWANTED)
  losses.falselyReported = texts.filter(text => isUnwanted(text) && !waiting.includes(text)).length

  function compare<T>(wanted: readonly T[], there: readonly T[], allowed: readonly T[]) {
    for (const one of new Set([...wanted, ...there])) {
      const surplus = countOf(there, one) - countOf(wanted, one)
      const excess = surplus - countOf(allowed, one)
      if (surplus < 0) losses.lost -= surplus
      else if (excess > 0) losses[wanted.includes(one) ? 'doubled' : 'undone'] += excess
    }
  }
  const there = ticket.ticketLogs
    .filter(log => log.userId === ME.userId && !rows.some(row => row.log_id === log.id))
    .map(textOf)
  compare(
    texts.filter(text => !isUnwanted(text)),
    there,
    maybe.texts,
  )
  compare(states, ticket.taken, maybe.states)
  return losses
}

export const add = (one: Losses, other: Losses): Losses =>
  Object.fromEntries(
    Object.entries(one).map(([kind, count]) => [kind, count + other[kind as keyof Losses]]),
  ) as Losses
