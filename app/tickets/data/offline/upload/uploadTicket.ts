import type { Id } from '@/app/core/common/id'
import { storeEpoch } from '../offlineWork'
import { contentOf, isConfirmed, type QueuedOperation } from '../queuedOperation'
import type { Fields, RecordForm } from '../recordForms'
import { objectionTo } from './objections'
import { recordsIn } from './remainingWork'
import { forgetRows, noteRefused, noteTaken, prepareRows, queuedRows } from './uploadQueue'

type Rows = readonly QueuedOperation[]

/** How the queued work of one kind of tickets reaches its service. */
export type UploadRoad = {
  readonly form: RecordForm
  /** Who works here, as the tickets' history names them. */
  readonly user: () => Id | undefined
  /** The service's ticket as it is now. */
  readonly ask: (ticketId: string) => Promise<Fields | 'gone' | 'unreached'>
  /** A refusal is the service's own word, with its reason; without an answer, nothing is known. */
  readonly send: (
    ticketId: string,
    rows: Rows,
  ) => Promise<'taken' | 'unknown' | { readonly refusal: string }>
  /** Sends the pictures of these logs, and notes their keys. False while one has to wait. */
  readonly sendPictures: (logs: Rows) => Promise<boolean>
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

/** How long a request can be on its way after its connection broke (ms). */
export const LATE = 30_000

const hasLocalPicture = (form: RecordForm) => (row: QueuedOperation) =>
  recordsIn(contentOf(row), form.pictures).some(
    ({ uri, ...picture }) => uri && !picture[form.pictureKey],
  )

/** Brings the queued work of one ticket to the service, also what is done there meanwhile. */
export function createUploader(road: UploadRoad) {
  const { form } = road
  const started = performance.now()
  /** When a ticket's last request broke off; -Infinity once one was answered. */
  const brokeOff = new Map<string, number>()
  /** A request of an earlier run of the app broke off at its end. */
  const mayArrive = (ticketId: string, isUnsure: boolean) => {
    const time = brokeOff.get(ticketId) ?? (isUnsure ? started : -Infinity)
    return performance.now() - time < LATE
  }

  async function uploadTicket(ticketId: string, isForced = false): Promise<UploadOutcome> {
    const upload = { form, ticketId, began: storeEpoch() }
    const refusals: { change: QueuedOperation; reason: string }[] = []
    const end = (state: UploadState) => ({ state, refusals })
    let atOnce = Infinity

    for (;;) {
      const queued = await queuedRows(upload)
      const withPictures = queued.filter(hasLocalPicture(form))
      if (withPictures.length > 0 && !(await road.sendPictures(withPictures)))
        return end('unreached')
      const ticket = await road.ask(ticketId)
      if (ticket === 'gone' || ticket === 'unreached') {
        if (!queued.every(isConfirmed)) return end(ticket)
        if (ticket === 'gone') await forgetRows(upload, queued)
        return end('sent')
      }

      const rows = await prepareRows<UploadState | 'edited'>(upload, ticket, (left, held) => {
        if (left.rows.some(hasLocalPicture(form))) return 'edited'
        const objection = isForced ? null : objectionTo(form, held, ticket, road.user())
        if (objection && left.rows.length > 0) return objection
        if (mayArrive(ticketId, left.isUnsure)) return 'unsure'
        return left.rows
          .filter(row => !refusals.some(({ change }) => change.id === row.id))
          .slice(0, atOnce)
      })
      if (rows === 'edited') continue
      if (typeof rows === 'string') return end(rows)
      if (rows.length === 0) return end(refusals.length > 0 ? 'refused' : 'sent')

      const answer = await road.send(ticketId, rows)
      brokeOff.set(ticketId, answer === 'unknown' ? performance.now() : -Infinity)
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
    /** A change of the ticket is sent by itself. None other goes before that has been answered. */
    noteDeparture(ticketId: string): (isAnswered: boolean) => void {
      brokeOff.set(ticketId, Infinity)
      return isAnswered => void brokeOff.set(ticketId, isAnswered ? -Infinity : performance.now())
    },
  }
}
