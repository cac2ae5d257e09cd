import { recordsIn } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import {
  contentOf,
  isLogChange,
  markOf,
  TICKET_CONTENT_CHANGE,
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_TYPE_SAVE_SIGN,
  TICKET_TYPE_SAVE_SIGN_BZ,
  type QueuedOperation,
  type SentMark,
} from '../queuedOperation'
import type { Fields, RecordForm } from '../recordForms'
import { holdsContent, joinContent, onNewest } from './contentChange'

/** For each status that a user can set: those of a ticket where this has been done. */
const REACHED: Readonly<Record<string, readonly number[]>> = {
  // Work orders: submitted, closed.
  4: [4, 3],
  3: [3],
  // Abnormal tickets: begun, submitted, completed, ignored. One that others ignore was not begun.
  20: [20, 30, 40, 50],
  30: [30, 50],
  50: [50],
  60: [60],
}
/** Whether a ticket that stands so shows that somebody has set the status. */
export const hasReached = (status: unknown, ticketStatus: unknown): boolean =>
  REACHED[String(status)]?.includes(Number(ticketStatus)) ?? false

const SUBMITTED: readonly unknown[] = [4, 30]
const SENT_BACK: readonly unknown[] = [9, 40]
const REJECTION = 34

function writtenText(form: RecordForm, field: string, log: Fields): string {
  // One that is not uploaded yet counts as well.
  if (field === form.pictures)
    return JSON.stringify(recordsIn(log, field).map(picture => picture[form.pictureKey] ?? null))
  const value = log[field] ?? ''
  return (typeof value === 'object' ? JSON.stringify(value) : String(value)).trim()
}

/** By all that a user wrote: the service gives its logs other ids, and perhaps other times. */
function isSameLog(form: RecordForm, held: Fields, log: Fields): boolean {
  const [author, otherAuthor] = [held[form.logAuthor] as Id, log[form.logAuthor] as Id]
  if (author && otherAuthor && !sameId(author, otherAuthor)) return false
  const notes: readonly string[] = form.logNotes
  return [form.logText, form.pictures, ...Object.keys(log)]
    .filter(field => !notes.includes(field))
    .every(field => writtenText(form, field, held) === writtenText(form, field, log))
}

/** When the ticket was last sent back: a submission came before that. */
function rejections(form: RecordForm, ticket: Fields): string[] {
  if (!SENT_BACK.includes(ticket[form.status])) return []
  const steps = recordsIn(ticket, form.history).filter(step => step.operationType === REJECTION)
  return [ticket.RejectTime, ...steps.map(step => step[form.changedAt])].flatMap(time =>
    time ? String(time) : [],
  )
}

const SIGNATURE_FIELDS: Readonly<Record<number, string>> = {
  [TICKET_TYPE_SAVE_SIGN]: 'SignFilePath',
  [TICKET_TYPE_SAVE_SIGN_BZ]: 'ChiefOperatorSignFilePath',
}

/** What in the service's ticket can come from this row, by ids, times or storage keys. */
function tracesOf(form: RecordForm, row: QueuedOperation, ticket: Fields): string[] {
  if (row.operation_type === TICKET_LOG_ADD) {
    const log = contentOf(row)
    const alike = recordsIn(ticket, form.logs).filter(held => isSameLog(form, held, log))
    return alike.map(held => String(held[form.id]))
  }
  const signature = ticket[SIGNATURE_FIELDS[row.operation_type] ?? '']
  if (signature) return [String(signature)]
  return SUBMITTED.includes(Number(row.new_status)) ? rejections(form, ticket) : []
}

/** What is written on a row that goes to the service while that has the ticket like this. */
export const markOfSending = (form: RecordForm, row: QueuedOperation, ticket: Fields): string =>
  JSON.stringify({
    // A log that is there already can be edited into the same words.
    before:
      row.operation_type === TICKET_LOG_ADD
        ? recordsIn(ticket, form.logs).map(log => String(log[form.id]))
        : tracesOf(form, row, ticket),
  } satisfies SentMark)

/** Names the place in the queue of an inspection's readings and its summary. */
const CONTENT = 'content'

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
    const isThere = hasReached(row.new_status, ticket[form.status])
    const hasLeftTrace = mark && tracesOf(form, row, ticket).some(one => !mark.before.includes(one))
    if (!isThere && !hasLeftTrace && !mark?.isTaken) leave(`row ${row.id}`, row)
  }

  function takeContent(row: QueuedOperation) {
    const earlier = left.get(CONTENT)
    if (!earlier && markOf(row)?.isTaken) return
    const own = earlier ? joinContent(contentOf(earlier), contentOf(row)) : contentOf(row)
    const change = onNewest(own, ticket)
    if (holdsContent(ticket, change)) left.delete(CONTENT)
    else leave(CONTENT, { ...row, new_content: JSON.stringify(change) })
  }

  for (const row of queued) {
    if (row.operation_type === TICKET_LOG_ADD) takeAddition(row)
    else if (isLogChange(row)) takeLogChange(row)
    else if (row.operation_type === TICKET_CONTENT_CHANGE) takeContent(row)
    else takeTicketChange(row)
  }
  return { rows: [...left.values()], logIds, isUnsure }
}
