import type { QueuedOperation } from '@/app/offline/queuedOperation'
import { SYNC_STATUS, type SyncState } from '@/app/offline/upload/ticketSync'
import { NONE, type Losses } from '../losses'
import { UNWANTED, type createCloud } from './cloud'
import { textOf, type createWorker, type Work } from './worker'

type Cloud = ReturnType<typeof createCloud>
type Rows = readonly QueuedOperation[]

const countOf = <T>(list: readonly T[], item: T) => list.filter(one => one === item).length

/** What the service holds of a user's work on a ticket. */
function workIn({ orders, logbook, files }: Cloud, id: string, queued: Rows): Work {
  const order = orders.get(id)
  if (!order) {
    const tasks = Object.entries(logbook.Content).map(([task, { Note }]) => [task, Note])
    return { texts: [], statuses: [], values: Object.fromEntries(tasks) }
  }
  const values: Record<string, string> = { signature: files.get(order.SignFilePath ?? '') ?? '' }
  order.InspectionContent?.[0].MainItems.forEach(({ SubItems }, main) =>
    SubItems.forEach(({ Result }, check) => (values[`${main}.${check}`] = String(Result ?? ''))),
  )
  // One whose change is refused keeps its old text there.
  const settled = order.Logs.filter(({ Id }) => !queued.some(row => row.log_id === String(Id)))
  // A log whose pictures did not arrive is not the log that was written.
  const texts = settled.map(log =>
    log.Pictures.every(({ PictureId }) => files.has(PictureId)) ? textOf(log) : 'broken',
  )
  return { texts, statuses: order.taken, values }
}

/** Compares what a user was told to be kept with what the service holds, and the app still queues. */
export function judge(
  cloud: Cloud,
  { id, done }: ReturnType<typeof createWorker>,
  queued: Rows,
  { tasks }: SyncState,
): Losses {
  const { texts, statuses, values, maybe, maybeStatuses } = done()
  const losses = { ...NONE, done: texts.length + statuses.length + Object.keys(values).length }
  const there = workIn(cloud, id, queued)
  const order = cloud.orders.get(id)
  const { refusals: refused = [], status } = tasks.get(id) ?? {}
  const isRefused = (row: QueuedOperation) => refused.some(({ change }) => change.id === row.id)
  const left = queued.filter(row => row.ticket_id === id && !isRefused(row))
  // In a closed order, the user has to decide.
  losses.stuck = status === SYNC_STATUS.closed ? 0 : left.length

  function compare<T>(
    wanted: readonly T[],
    held: readonly T[],
    allowed: (one: T, surplus: number) => boolean,
  ) {
    for (const one of new Set([...wanted, ...held])) {
      const surplus = countOf(held, one) - countOf(wanted, one)
      if (surplus === 0 || allowed(one, surplus)) continue
      if (surplus < 0) losses.lost -= surplus
      else losses[wanted.includes(one) ? 'doubled' : 'undone'] += surplus
    }
  }
  const isOpen = (text: string) =>
    text.includes(UNWANTED) ||
    refused.some(({ change }) => change.new_content?.includes(text.split(' ')[0]!)) ||
    maybe.some(one => one.texts.includes(text) !== texts.includes(text))
  compare(texts, there.texts, isOpen)
  compare(
    statuses,
    there.statuses,
    (one, surplus) =>
      refused.some(({ change }) => Number(change.new_status) === one) ||
      (surplus > 0 && surplus <= countOf(maybeStatuses, one)),
  )
  for (const [place, value] of Object.entries(values)) {
    const isThere = there.values[place] === value
    if (!isThere && !maybe.some(one => one.values[place] === there.values[place])) losses.lost += 1
  }
  if (order?.InspectionContent)
    cloud.enteredElsewhere.forEach((value, main) => {
      if (there.values[`${main}.2`] !== value) losses.lost += 1
    })
  return losses
}
