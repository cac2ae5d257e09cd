import { inTime } from '@/app/core/net/inTime'
import type { Fields } from '../recordForms'
import { keepRefused, settleSent, type Upload } from './uploadQueue'

/** How long a screen waits for the service when this phone can go on without it (ms). */
export const PATIENCE = 5000
/** Between two tries on a connection that carries nothing (ms). */
export const PAUSE = 30_000

type KeptWork<Answer> = {
  readonly upload: Upload
  /** The ticket as this phone holds it before. */
  readonly held: Fields
  /** Queues the change as one that is sent by itself. False when that failed. */
  readonly keep: () => Promise<boolean>
  /** Rejects for nobody: without an answer it says so. */
  readonly send: () => Promise<Answer>
  readonly verdictOf: (answer: Answer) => 'taken' | 'refused' | 'unknown'
  readonly sync: {
    readonly noteDeparture: (ticketId: string) => (isAnswered: boolean) => void
    readonly start: () => Promise<void>
  }
}

/**
 * Keeps a change on this phone, and sends it at once. Where the answer gets lost, a user who tried
 * again would do it twice: so the queue settles it. Undefined when this phone has the work, and nobody
 * knows yet whether the service has it.
 */
export async function keepAndSend<Answer>(work: KeptWork<Answer>): Promise<Answer | undefined> {
  const { upload, held, keep, send, verdictOf, sync } = work
  const noteArrival = sync.noteDeparture(upload.ticketId)
  const isKept = await keep()

  async function settle(answer: Answer, isLate = false): Promise<Answer | undefined> {
    const verdict = verdictOf(answer)
    const isAnswered = verdict !== 'unknown'
    // What is refused late is done already in the user's eyes: it waits, with the reason.
    const settled = isLate && verdict === 'refused' ? keepRefused : settleSent
    if (isAnswered && isKept)
      await settled(upload, verdict === 'taken', held).catch(error =>
        console.warn('A change that was answered is looked for again.', upload.ticketId, error),
      )
    // Only now: until the work is marked as taken, a sync would send it again.
    noteArrival(isAnswered)
    void sync.start()
    return isAnswered || !isKept ? answer : undefined
  }

  const sent = send()
  if (!isKept) return settle(await sent)
  const early = await inTime(sent, PATIENCE).then(
    answer => ({ answer }),
    () => undefined,
  )
  if (early) return settle(early.answer)
  void sent.then(answer => settle(answer, true))
  return undefined
}
