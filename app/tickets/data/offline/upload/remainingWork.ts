import { sameId, type Id } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'
import {
  contentOf,
  isLogChange,
  markOf,
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  type QueuedOperation,
  type SentMark,
} from '../queuedOperation'
import type { Fields, RecordForm } from '../recordForms'

export const recordsIn = (record: Fields | null, field: string): readonly Fields[] => {
  const list = record?.[field]
  return Array.isArray(list) ? list.filter(isRecord) : []
}

/** For each status that a user can set: those of a ticket where this has been done. */
const REACHED: Readonly<Record<string, readonly number[]>> = {
  // Work orders: submitted, closed.
  4: [4, 3],
  3: [3],
  // Abnormal tickets: begun, submitted, completed, ignored.
  20: [20, 30, 40, 50, 60],
  30: [30, 50],
  50: [50],
  60: [60],
}
const SENT_BACK: readonly unknown[] = [9, 40]
const REJECTION = 34

const textOf = (form: RecordForm, log: Fields) =>
  JSON.stringify([
    String(log[form.logText] ?? '').trim(),
    recordsIn(log, form.pictures).map(picture => picture[form.pictureKey]),
  ])

/** By what a user wrote: the service gives its logs other ids, and perhaps other times. */
function isSameLog(form: RecordForm, one: Fields, other: Fields): boolean {
  const [author, otherAuthor] = [one[form.logAuthor] as Id, other[form.logAuthor] as Id]
  const isAnothers = author && otherAuthor && !sameId(author, otherAuthor)
  return !isAnothers && textOf(form, one) === textOf(form, other)
}

/** When the ticket was last sent back: a submission came before that. */
function rejections(form: RecordForm, ticket: Fields): string[] {
  if (!SENT_BACK.includes(ticket[form.status])) return []
  const steps = recordsIn(ticket, form.history).filter(step => step.operationType === REJECTION)
  return [ticket.RejectTime, ...steps.map(step => step[form.changedAt])].flatMap(time =>
    time ? String(time) : [],
  )
}

/** What in the service's ticket can come from this row, by ids or times. */
function tracesOf(form: RecordForm, row: QueuedOperation, ticket: Fields): string[] {
  if (row.operation_type === TICKET_LOG_ADD) {
    const log = contentOf(row)
    const alike = recordsIn(ticket, form.logs).filter(held => isSameLog(form, held, log))
    return alike.map(held => String(held[form.id]))
  }
  return row.operation_type === 1 ? rejections(form, ticket) : []
}

/** What is written on a row that goes to the service while that has the ticket like this. */
export const markOfSending = (form: RecordForm, row: QueuedOperation, ticket: Fields): string =>
  JSON.stringify({ before: tracesOf(form, row, ticket) } satisfies SentMark)

export type Remaining = {
  readonly rows: readonly QueuedOperation[]
  /** The ids that the service has given to logs of this phone. */
  readonly logIds: ReadonlyMap<string, Id>
  /** Something was sent that the service does not show: it may still arrive by itself. */
  readonly isUnsure: boolean
}

/**
 * What is left of a ticket's queued changes when the service holds it like this: nothing that has
 * arrived, each log once and in its last form, and all in the order in which it was done.
 */
export function remainingWork(
  form: RecordForm,
  queued: readonly QueuedOperation[],
  ticket: Fields,
): Remaining {
  const left = new Map<string, QueuedOperation>()
  const logIds = new Map<string, Id>()
  const logs = recordsIn(ticket, form.logs)
  let isUnsure = false
  /** A later change of a log takes the place of the earlier one. */
  const leave = (key: string, row: QueuedOperation) => {
    isUnsure ||= row.sent !== null
    left.set(key, { ...row, id: left.get(key)?.id ?? row.id })
  }

  function takeAddition(row: QueuedOperation) {
    const mark = markOf(row)
    const known = [...(mark?.before ?? []), ...[...logIds.values()].map(String)]
    const trace = mark && tracesOf(form, row, ticket).find(id => !known.includes(id))
    const log = logs.find(held => String(held[form.id]) === trace)
    if (log) logIds.set(String(row.log_id), log[form.id] as Id)
    else if (!mark?.isTaken) leave(String(row.log_id), row)
  }

  function takeLogChange(row: QueuedOperation) {
    const key = String(row.log_id)
    const isDeletion = row.operation_type === TICKET_LOG_DELETE
    const { localCreate, ...log } = contentOf(row)
    if (localCreate && !logIds.has(key)) {
      // The service does not have the log: it is added as it is now, or not at all.
      if (isDeletion) left.delete(key)
      else leave(key, { ...row, operation_type: TICKET_LOG_ADD })
      return
    }
    const id = logIds.get(key) ?? (log[form.id] as Id)
    const held = logs.find(one => sameId(one[form.id] as Id, id))
    const isThere = isDeletion ? !held : held !== undefined && isSameLog(form, held, log)
    if (isThere || markOf(row)?.isTaken) left.delete(String(id))
    else {
      const new_content = JSON.stringify({ ...log, [form.id]: id })
      leave(String(id), { ...row, log_id: String(id), new_content })
    }
  }

  function takeTicketChange(row: QueuedOperation) {
    const mark = markOf(row)
    const isThere = REACHED[String(row.new_status)]?.includes(Number(ticket[form.status]))
    const hasLeftTrace = mark && tracesOf(form, row, ticket).some(one => !mark.before.includes(one))
    if (!isThere && !hasLeftTrace && !mark?.isTaken) leave(`row ${row.id}`, row)
  }

  for (const row of queued) {
    if (row.operation_type === TICKET_LOG_ADD) takeAddition(row)
    else if (isLogChange(row)) takeLogChange(row)
    else takeTicketChange(row)
  }
  return { rows: [...left.values()], logIds, isUnsure }
}
