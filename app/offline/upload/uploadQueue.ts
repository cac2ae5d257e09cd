import { noteServiceIds } from '../heldLogs'
import { forgetHeld, heldTicket, refreshHeld } from '../heldTickets'
import { executeSql, type RunSql } from '../offlineDatabase'
import { writeOf } from '../offlineWork'
import { contentOf, isConfirmed, isLogChange, type QueuedOperation } from '../queuedOperation'
import { isOwnChange, type Fields, type RecordForm } from '../recordForms'
import { canBeSent } from '../sentChanges'
import { idList, IN_LIST } from '../ticketStatements'
import { markOfSending, remainingWork, type Remaining } from './remainingWork'

type Rows = readonly QueuedOperation[]

/** A ticket whose queued changes are to be sent, by whoever the store belonged to when that began. */
export type Upload = {
  readonly form: RecordForm
  readonly ticketId: string
  readonly began: number
}

const QUEUE = 'ticket_operation'

/** What cannot be read stays where it is, and holds up nothing. */
const isReadable = (row: QueuedOperation) =>
  !isLogChange(row) || Object.keys(contentOf(row)).length > 0

/** The ticket's changes that have a way to the service, with those that it has taken just now. */
export async function queuedRows(
  { form, ticketId }: Upload,
  run: RunSql = executeSql,
): Promise<Rows> {
  const rows = await run(
    `select * from ${QUEUE}
     where ticket_id = ? and ${isOwnChange(form)} and ${canBeSent(form)} order by id`,
    [ticketId],
  )
  return (rows as unknown as Rows).filter(isReadable)
}

const idsOf = (rows: Rows) => idList(rows.map(row => row.id))

async function replaceRows(run: RunSql, before: Rows, after: Rows): Promise<void> {
  const left = new Set(after.map(row => row.id))
  const gone = before.filter(row => !left.has(row.id))
  await run(`delete from ${QUEUE} where id ${IN_LIST}`, [idsOf(gone)])
  for (const { id, ...row } of after)
    await run(
      `update ${QUEUE} set log_id = ?, operation_type = ?, operation_time = ?, new_content = ?, sent = ?
       where id = ?`,
      [row.log_id, row.operation_type, row.operation_time, row.new_content, row.sent, id],
    )
}

/**
 * Takes off the queue what the service's ticket shows to have arrived, and marks what `choose` picks
 * of the rest as sent: nothing can change between that look and that mark. Where `choose` answers
 * why nothing may go, the queue stays as it is. When nothing is left, this phone's copy becomes the
 * service's.
 */
export const prepareRows = <Objection extends string>(
  upload: Upload,
  ticket: Fields,
  choose: (left: Remaining, held: Fields | null) => Rows | Objection,
): Promise<Rows | Objection> =>
  writeOf(upload.began, async run => {
    const { form } = upload
    const queued = await queuedRows(upload, run)
    const left = remainingWork(form, queued, ticket)
    const { rows, logIds } = left
    const held = await heldTicket(run, form, upload.ticketId)
    const chosen = rows.length > 0 || left.isUnsure ? choose(left, held) : rows
    if (typeof chosen === 'string') return chosen
    const marked = rows.map(row => ({
      ...row,
      sent: chosen.includes(row) ? markOfSending(form, row, ticket) : null,
    }))
    await replaceRows(run, queued, marked)
    await noteServiceIds(run, form, logIds)
    if (rows.length === 0) await refreshHeld(run, form, ticket)
    return chosen
  })

/** This phone's copy becomes as new as what a user has just seen, unless changes of it wait. */
export const keepShown = (upload: Upload, ticket: Fields): Promise<unknown> =>
  prepareRows(upload, ticket, () => 'waiting')

async function markTaken(run: RunSql, rows: Rows): Promise<void> {
  const sent = "json_set(sent, '$.isTaken', json('true'))"
  await run(`update ${QUEUE} set sent = ${sent} where id ${IN_LIST}`, [idsOf(rows)])
}

export const noteTaken = ({ began }: Upload, rows: Rows): Promise<void> =>
  writeOf(began, run => markTaken(run, rows))

/** The service has refused this one, and kept nothing of it. */
export const noteRefused = ({ began }: Upload, row: QueuedOperation): Promise<void> =>
  writeOf(began, async run => {
    await run(`update ${QUEUE} set sent = null where id = ?`, [row.id])
  })

const unansweredRows = async (upload: Upload, run: RunSql): Promise<Rows> =>
  (await queuedRows(upload, run)).filter(row => row.sent && !isConfirmed(row))

/** A change that was sent by itself has been answered. What the service refuses is taken back. */
export const settleSent = (upload: Upload, isTaken: boolean, before: Fields): Promise<void> =>
  writeOf(upload.began, async run => {
    const rows = await unansweredRows(upload, run)
    if (isTaken) return markTaken(run, rows)
    await replaceRows(run, rows, [])
    await refreshHeld(run, upload.form, before)
  })

/** The service has refused it, but the user goes on as if it were done: it waits with the others. */
export const keepRefused = (upload: Upload): Promise<void> =>
  writeOf(upload.began, async run => {
    const ids = idsOf(await unansweredRows(upload, run))
    await run(`update ${QUEUE} set sent = null where id ${IN_LIST}`, [ids])
  })

const forgetChanges = (run: RunSql, { form, ticketId }: Upload) =>
  run(`delete from ${QUEUE} where ticket_id = ? and ${isOwnChange(form)}`, [ticketId])

/** The user gives up all unsent changes of the ticket, for what the service has. */
export const giveUpRows = (upload: Upload, ticket: Fields): Promise<void> =>
  writeOf(upload.began, async run => {
    await forgetChanges(run, upload)
    await refreshHeld(run, upload.form, ticket)
  })

/** The ticket is gone there, and goes here with its unsent changes. */
export const forgetTicket = (upload: Upload): Promise<void> =>
  writeOf(upload.began, async run => {
    await forgetChanges(run, upload)
    await forgetHeld(run, upload.form, 'tickets', upload.ticketId)
  })

/** The service has taken them, and shows the ticket no more. */
export const forgetRows = ({ began }: Upload, rows: Rows): Promise<void> =>
  writeOf(began, run => replaceRows(run, rows, []))

/** The tickets that have something for the service, the oldest first. */
export async function findUploads(form: RecordForm): Promise<string[]> {
  const rows = await executeSql(
    `select ticket_id from ${QUEUE} where ${isOwnChange(form)} and ${canBeSent(form)}
     group by ticket_id order by min(id)`,
  )
  return rows.map(row => String(row.ticket_id))
}
