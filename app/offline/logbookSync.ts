/*
 * Sends the queued row of a logbook ticket to the service and brings the held copy in line with
 * the answer. An upload sends local pictures first, asks for the ticket as it is now, compares it
 * with the held copy, marks the row as sent, posts it and settles it. It then looks for a row
 * again, so work added meanwhile goes out in the same run. Database writes carry the epoch read at
 * the start, before the first wait. The mark in `sent` outlives a post without an answer, and
 * tells the next upload that the earlier one may still arrive.
 */
import { isRecord, parseJson } from '@/app/core/common/json'
import { defaultFetch } from '@/app/core/net/networkClient'
import { isChangedByOthers, toLogbookEntry } from './logbookEntry'
import { forgetHeld } from './heldTickets'
import { storeEpoch, writeOf } from './offlineWork'
import { contentOf, type QueuedOperation } from './queuedOperation'
import { isOwnRecord, WORK_ORDER, type Fields } from './recordForms'
import { askTicket, refusalIn, textOfRefusal } from './serviceAnswers'
import { ticketCache } from './ticketCache'
import { changeHeld } from './ticketStatements'
import { createLateRequests } from './upload/lateRequests'
import { queuedPictures } from './upload/queuedPictures'
import { createTicketSync } from './upload/ticketSync'
import { Refusal, type UploadOutcome } from './upload/uploadTicket'

type Entry = ReturnType<typeof toLogbookEntry>

const PATH = '/qoxapi/api/LogBookTickets'
const [TICKETS, QUEUE] = ['service_tickets', 'service_ticket_operation'] as const

const pictures = queuedPictures(() => 'content', ticketCache.updateServiceImageUpload)

const ask = (ticketId: string) =>
  askTicket(`${PATH}/GetTicketByTicketId/${encodeURIComponent(ticketId)}`)

const findRow = async (ticketId: string) =>
  (await ticketCache.getUnSyncServiceTickets()).find(row => row.ticket_id === ticketId)

/** Why the service refuses the ticket, though it may answer with success; null when it has taken it. */
async function send(entry: Entry): Promise<string | null> {
  // With neither a status nor tasks there is nothing to post, which counts as taken.
  if (!entry.status && !entry.content) return null
  const answer = await defaultFetch<readonly { IsSuccess?: boolean; Code?: string }[]>({
    url: `${PATH}/UploadOfflineTicket`,
    verb: 'post',
    body: [entry],
  })
  // A refusal without a code gives an empty text, so callers must compare with null and not test
  // for truth.
  return answer[0]?.IsSuccess === true ? null : (answer[0]?.Code ?? '')
}

/** Marks the row as sent, unless others have changed its tasks, or the user has just done so. */
const depart = (began: number, { id, ticket_id }: QueuedOperation, entry: Entry, now?: Fields) =>
  writeOf(began, async run => {
    const [held] = await run(
      `select ticket_detail from ${TICKETS}
       where ticket_id = ? and ${isOwnRecord(WORK_ORDER, 'ticket_detail')}`,
      [ticket_id],
    )
    // Without a readable held copy there is nothing to compare with, and no change by others is
    // reported.
    const before: unknown = parseJson(String(held?.ticket_detail ?? ''))
    // If the lamp was empty when downloaded, is Broken there now and Fine here, this stops the
    // upload. If it is Fine there already, as after a post whose answer was lost, the upload goes
    // on.
    if (now && isChangedByOthers(isRecord(before) ? before : null, now, entry.content))
      return 'changed'
    // No returned id means that the row read earlier is gone from the queue; the caller then reads
    // the queue again instead of posting old content.
    const marked = await run(`update ${QUEUE} set sent = ? where id = ? returning id`, [
      '{"before":[]}',
      id,
    ])
    return marked.length > 0 ? 'marked' : 'edited'
  })

/**
 * The service has answered, so this post is no longer one that may still arrive; a mark left here
 * would make the next upload doubt it.
 */
const noteRefused = (began: number, { id }: QueuedOperation) =>
  writeOf(began, run => run(`update ${QUEUE} set sent = null where id = ?`, [id]))

/** What the service has taken goes off the queue, and is what later changes are compared with. */
const settle = (began: number, { id, ticket_id }: QueuedOperation, now: Fields) =>
  writeOf(began, async run => {
    // This must come before the select, which would otherwise find the row just sent and take it
    // for a newer one.
    await run(`delete from ${QUEUE} where id = ?`, [id])
    // What was changed meanwhile has a row of its own.
    const [newer] = await run(`select * from ${QUEUE} where ticket_id = ?`, [ticket_id])
    const tasks = newer && contentOf(newer as unknown as QueuedOperation).content
    // A newer row's status and tasks win over the service's, so the user's later work stays
    // visible. Without such a row the content is emptied.
    await changeHeld(run, WORK_ORDER, TICKETS, ticket_id, {
      status: Number(newer?.new_status) || (now.Status as number | undefined),
      content: tasks ? JSON.stringify(tasks) : '',
      // Fields that the service doesn't send, such as DownloadTime, survive; Content is replaced
      // as a whole.
      edit: held => ({ ...held, ...now }),
    })
  })

/** The user's unsent work is lost, and the phone keeps the ticket as the service has it. */
async function giveUp(ticketId: string): Promise<void> {
  const began = storeEpoch()
  const ticket = await ask(ticketId)
  // Thrown before anything is deleted, so the unsent work is still there when the service can't be
  // reached.
  if (ticket === 'unreached') throw new Error('The ticket could not be loaded.')
  await writeOf(began, async run => {
    await run(`delete from ${QUEUE} where ticket_id = ?`, [ticketId])
    // There is no ticket to hold in its place, so the held copy goes as well.
    if (ticket === 'gone' || ticket instanceof Refusal)
      return forgetHeld(run, WORK_ORDER, TICKETS, ticketId)
    const status = ticket.Status as number | undefined
    const edit = (held: Fields) => ({ ...held, ...ticket })
    await changeHeld(run, WORK_ORDER, TICKETS, ticketId, { status, content: '', edit })
  })
}

/** A ticket has one row, which gathers its changes. Its tasks may arrive twice: that changes nothing. */
export function createLogbookSync() {
  const late = createLateRequests()

  async function upload(ticketId: string, isForced: boolean): Promise<UploadOutcome> {
    const began = storeEpoch()
    const end = (state: UploadOutcome['state']) => ({ state, refusals: [] })
    const refuse = (change: QueuedOperation, { reason }: Refusal): UploadOutcome => ({
      state: 'refused',
      refusals: [{ change, reason }],
    })
    // The row is read afresh on each pass, because sending pictures, settling or the user may have
    // changed the queue. No row left means that the work is done.
    for (let row = await findRow(ticketId); row; row = await findRow(ticketId)) {
      if (pictures.hasLocalPicture(row)) {
        const areSent = await pictures.sendPictures([row])
        if (areSent instanceof Refusal) return refuse(row, areSent)
        if (!areSent) return end('unreached')
        // The row in hand still names local pictures, so it can't be posted.
        continue
      }
      const ticket = await ask(ticketId)
      if (ticket instanceof Refusal) return refuse(row, ticket)
      if (ticket === 'gone' || ticket === 'unreached') return end(ticket)
      // A row that is still marked had a post with unknown end, which `late` weighs before another
      // is sent.
      if (late.mayArrive(ticketId, row.sent !== null)) return end('unsure')

      // The service's present status decides whether the ticket is begun: 1 lets the queued status
      // through, while 2 leaves it out.
      const entry = toLogbookEntry(row, ticket.Status as number | undefined)
      const departure = await depart(began, row, entry, isForced ? undefined : ticket)
      if (departure === 'changed') return end('changed')
      if (departure === 'edited') continue
      // There are three results: null for taken, a text for refused, and undefined when the
      // failure holds no refusal. In the last case the row keeps its mark, since the post may have
      // arrived.
      const reason = await send(entry).catch(failure => refusalIn(failure) || undefined)
      late.noteEnd(ticketId, reason !== undefined)
      if (reason === undefined) return end('unreached')
      if (reason !== null) {
        await noteRefused(began, row)
        return refuse(row, { reason: textOfRefusal(reason) })
      }
      // Asked again to hold what the service made of the tasks. If that fails, the earlier answer
      // with the sent tasks laid over it stands in: a sent door replaces the door, and the lamp
      // stays.
      const taken = await ask(ticketId)
      const sent = { Content: { ...(ticket.Content as object), ...entry.content } }
      const isShown = typeof taken === 'object' && !(taken instanceof Refusal)
      await settle(began, row, isShown ? taken : { ...ticket, ...sent })
    }
    return end('sent')
  }

  return createTicketSync({
    find: async () => (await ticketCache.getUnSyncServiceTickets()).map(row => row.ticket_id),
    upload,
    giveUp,
  })
}

/** Brings the unsent work on logbook tickets to the service. */
export const logbookSync = createLogbookSync()
