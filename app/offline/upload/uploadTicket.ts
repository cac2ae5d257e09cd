import type { Id } from '@/app/core/common/id'
import { storeEpoch } from '../offlineWork'
import { isConfirmed, type QueuedOperation } from '../queuedOperation'
import type { Fields, RecordForm } from '../recordForms'
import { createLateRequests } from './lateRequests'
import { objectionTo } from './objections'
import {
  forgetRows,
  forgetTicket,
  giveUpRows,
  noteRefused,
  noteTaken,
  prepareRows,
  queuedRows,
} from './uploadQueue'

type Rows = readonly QueuedOperation[]

/** The service doesn't show the ticket to this user, or take a picture of it, and says why. */
export class Refusal {
  constructor(readonly reason: string) {}
}

/** How the queued work of one kind of tickets reaches its service. */
export type UploadRoad = {
  readonly form: RecordForm
  /** Who works here, as the tickets' history names them. */
  readonly user: () => Id | undefined
  /** The service's ticket as it is now. */
  readonly ask: (ticketId: string) => Promise<Fields | 'gone' | 'unreached' | Refusal>
  /** A refusal is the service's own word, with its reason; without an answer, nothing is known. */
  readonly send: (
    ticketId: string,
    rows: Rows,
  ) => Promise<'taken' | 'unknown' | { readonly refusal: string }>
  /** Those of the rows that go first, in one request; all of them, unless given. */
  readonly first?: (rows: Rows) => Rows
  /** A picture of the change lies on this phone alone. */
  readonly hasLocalPicture: (row: QueuedOperation) => boolean
  /** Sends the pictures of these changes, and notes their keys. False while one has to wait. */
  readonly sendPictures: (rows: Rows) => Promise<boolean | Refusal>
}

/** What keeps the work of a ticket on this phone; "sent" when nothing does. */
export type UploadState =
  | 'sent'
  /** Others have changed the ticket, closed it, or it is gone. */
  | 'changed'
  | 'closed'
  | 'gone'
  /** The service could not be reached, or has not taken a picture. */
  | 'unreached'
  /** The service may still be at work on what was sent before. */
  | 'unsure'
  | 'refused'

export type UploadOutcome = {
  readonly state: UploadState
  /** The changes that the service does not take, with its reasons. */
  readonly refusals: readonly { readonly change: QueuedOperation; readonly reason: string }[]
}

/** Brings the queued work of one ticket to the service, also what is done there meanwhile. */
export function createUploader(road: UploadRoad) {
  const { form, hasLocalPicture, first = rows => rows } = road
  const late = createLateRequests()

  async function uploadTicket(ticketId: string, isForced = false): Promise<UploadOutcome> {
    const upload = { form, ticketId, began: storeEpoch() }
    const refusals: { change: QueuedOperation; reason: string }[] = []
    const end = (state: UploadState) => ({ state, refusals })
    let atOnce = Infinity

    for (;;) {
      const queued = await queuedRows(upload)
      const withPictures = queued.filter(hasLocalPicture)
      const areSent = withPictures.length === 0 || (await road.sendPictures(withPictures))
      const ticket = await road.ask(ticketId)
      const isRefused = ticket instanceof Refusal
      if (isRefused || ticket === 'gone' || ticket === 'unreached') {
        if (queued.every(isConfirmed)) {
          if (ticket !== 'unreached') await forgetRows(upload, queued)
          return end('sent')
        }
        if (!isRefused) return end(ticket)
        return { state: 'refused', refusals: [{ change: queued[0]!, reason: ticket.reason }] }
      }
      if (areSent instanceof Refusal)
        return {
          state: 'refused',
          refusals: [{ change: withPictures[0]!, reason: areSent.reason }],
        }
      // Only now: who may not see the ticket can't send its pictures either, and has to hear why.
      if (!areSent) return end('unreached')

      const rows = await prepareRows<UploadState | 'edited'>(upload, ticket, (left, held) => {
        if (left.rows.some(hasLocalPicture)) return 'edited'
        const objection = isForced ? null : objectionTo(form, held, ticket, road.user())
        if (objection && left.rows.length > 0) return objection
        if (late.mayArrive(ticketId, left.isUnsure)) return 'unsure'
        const rest = left.rows.filter(row => !refusals.some(({ change }) => change.id === row.id))
        return first(rest).slice(0, atOnce)
      })
      if (rows === 'edited') continue
      if (typeof rows === 'string') return end(rows)
      if (rows.length === 0) return end(refusals.length > 0 ? 'refused' : 'sent')

      const answer = await road.send(ticketId, rows)
      late.noteEnd(ticketId, answer !== 'unknown')
      if (answer === 'unknown') return end('unreached')
      if (answer === 'taken') await noteTaken(upload, rows)
      // One refused change must not hold up the others: from here on, each goes by itself.
      else if (rows.length > 1) atOnce = 1
      else {
        refusals.push({ change: rows[0]!, reason: answer.refusal })
        await noteRefused(upload, rows[0]!)
      }
    }
  }

  return {
    uploadTicket,
    /** The user's unsent work is lost, and the phone keeps the ticket as the service has it. */
    async giveUp(ticketId: string): Promise<void> {
      const upload = { form, ticketId, began: storeEpoch() }
      const ticket = await road.ask(ticketId)
      if (ticket === 'unreached') throw new Error('The ticket could not be loaded.')
      if (ticket === 'gone' || ticket instanceof Refusal) await forgetTicket(upload)
      else await giveUpRows(upload, ticket)
    },
    noteDeparture: late.noteDeparture,
    noteQuestion: late.noteQuestion,
  }
}
